import { route } from '@/core/rest/route';

export const minePath = route`/v1/events/mine`; // GET → {hosting, going}
export const planPath = route`/v1/events/${'planId'}`; // GET → {event}
export const rsvpPath = route`/v1/events/${'planId'}/rsvp`; // POST → {ticketId}; DELETE
export const planCheckoutPath = route`/v1/events/${'planId'}/checkout`; // POST → {ticketId} or {orderId}
export const checkinPath = route`/v1/events/${'planId'}/checkin`; // POST {code} → {attendee, checked_in}
export const attendeesPath = route`/v1/events/${'planId'}/attendees`; // GET → {attendees, checked_in, total}
export const cancelPlanPath = route`/v1/events/${'planId'}/cancel`; // POST {reason}
export const planCoverPath = route`/v1/events/cover`; // POST {contentType, data} → {id}
