/** As a room's line is let go of: the others don't wait for somebody who has gone. */
export const giveUpSeat = (socket: WebSocket): void => socket.send(JSON.stringify({ type: 'leave' }));
