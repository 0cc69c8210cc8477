/*
 * Follows two people on the same campus page, each in their own browser, so that what one does
 * must reach the other. Arjun joins a tribe, votes and starts a poll that Zoya answers; Zoya then
 * goes live and Arjun writes in her chat. The order matters, as polls are refused until he has
 * joined.
 */
import type { Page } from 'playwright-core';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

const campus = (as: string) => town.visit({ as, open: '/buzz/sahyadri-college' });
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

test('two people on a campus page: a tribe, its polls, and a live with its chat', async () => {
  const [zoya, arjun] = [await campus('zoya'), await campus('arjun')];

  await openTab(arjun, 'Polls');
  await tap(arjun, 'Start a poll');
  await arjun.getByText('Polls come from the tribe. Join it first.').waitFor();
  await tap(arjun, 'Join tribe');
  await tap(arjun, 'Design');
  // The batch label is built from the current year, so the test doesn't age.
  await tap(arjun, `Batch ${new Date().getFullYear()}`);
  // More than one element can carry this label here, and the last one confirms the choice of
  // branch and batch.
  await arjun.getByLabel('Join tribe').last().click();
  await arjun.getByLabel(/^Your tribe: Design '/).waitFor();

  await openTab(arjun, 'Polls');
  await arjun.getByLabel('Vote Decoration').click();
  await arjun.getByLabel(/^Decoration, \d+ percent, your pick$/).waitFor();

  await tap(arjun, 'Start a poll');
  await arjun.getByLabel('Poll question').fill('Who has the notes?');
  await arjun.getByLabel('Option 1').fill('Meher');
  await arjun.getByLabel('Option 2').fill('Nobody since 2019');
  await tap(arjun, 'Start the poll');
  await arjun.getByLabel('Vote Nobody since 2019').waitFor();
  await openTab(zoya, 'Polls');
  // Zoya can only vote here if Arjun's new poll has reached her page.
  await zoya.getByLabel('Vote Nobody since 2019').click();

  await openTab(zoya, 'Live');
  await tap(zoya, 'Go live with an event');
  await zoya.getByLabel('What is this live about?').fill('Fest, from the back row');
  await tap(zoya, 'Go live');
  await zoya.getByLabel('End live').waitFor();

  await openTab(arjun, 'Live');
  await arjun.getByLabel('Live now: Fest, from the back row').waitFor();
  await tap(arjun, 'Say something in the live chat');
  await arjun.getByRole('textbox', { name: 'Say something in the live chat' }).fill('Louder, please');
  await tap(arjun, 'Send');
  await zoya.getByText('arjun Louder, please').waitFor();

  await tap(zoya, 'End live');
  // Ending takes two taps on the same label, the second confirming the first.
  await tap(zoya, 'End live');
  await zoya.getByLabel('Live now: Fest, from the back row').waitFor({ state: 'detached' });
});
