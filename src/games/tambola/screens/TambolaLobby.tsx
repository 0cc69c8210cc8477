/*
 * Fills the shared party lobby with Tambola's texts, rules and room calls, and leaves the opening
 * and joining to it.
 */
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { TambolaApi } from '../TambolaApi';
import { TAMBOLA_HOW } from './tambolaHow';

/** Where a room of Family Tambola is opened or joined. */
export function TambolaLobby() {
  // Create and join are handed over detached from TambolaApi, which works because neither of them
  // uses this.
  return (
    <PartyLobby
      game="tambola"
      title="Family Tambola"
      subtitle="Numbers, tickets & a little friendly competition"
      kicker="🎟️ LIVE · 2–50 PLAYERS · 15 MIN"
      tagline="Made for family functions and kitty parties. The app calls numbers from 1–90 and gives each player a different ticket. Start with Early Five: any five called numbers on your ticket."
      how={TAMBOLA_HOW}
      create={TambolaApi.create}
      join={TambolaApi.join}
      footnote="🛡️ Free to play. No money, no bets, just bragging rights. Only your username is shown."
    />
  );
}
