import { after, before } from 'node:test';
import { open, type Session } from './harness.ts';

/** Opens the gallery for one test file, with the common steps. */
export function openGallery() {
  let session: Session;
  before(async () => {
    session = await open({ target: 'gallery' });
  });
  after(() => session.close());
  return {
    page: () => session.page,
    pageErrors: () => session.pageErrors,
    /** Opens a section afresh, or one of its examples alone. */
    show: async (section: string) => {
      await session.page.goto(`${session.service.url}/#/${section}`);
      await session.page.reload();
    },
    press: (name: string) => session.page.getByRole('button', { name, exact: true }).click(),
  };
}
