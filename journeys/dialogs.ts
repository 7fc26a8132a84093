// What readers find in the dialogs of their account.
import { expect, type Page } from '@playwright/test';
import { atRest, inReach } from './reading';

export const dialog = (page: Page) => inReach(page.getByRole('dialog'));
export const button = (page: Page, name: string | RegExp) => inReach(page.getByRole('button', { name, exact: true }));
/** A dialog is labelled too, by its heading, which may be the same words. */
export const field = (page: Page, name: string) =>
  inReach(page.getByLabel(name, { exact: true })).and(page.locator(':not([role="dialog"])'));

/** The newest mail or text message to someone, as the control page lists it. */
export const sentTo = async (control: string, box: 'mails' | 'texts', to: string) => {
  const read = async () => {
    const all: { to: string; text: string; link: string }[] = await (await fetch(`${control}/${box}`)).json();
    return all.find((each) => each.to === to);
  };
  await expect.poll(read).toBeDefined();
  const { text = '', link = '' } = (await read()) ?? {};
  return { link, pin: text.slice(0, 4) };
};

/** Waits until a dialog with these words has risen. */
export const shows = (page: Page, text: string | RegExp) => atRest(dialog(page).getByText(text).first());
