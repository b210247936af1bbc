/*
 * Types random keys, pasted numbers and caret moves into a phone field and checks that nothing
 * typed is lost. Each run keeps two views: the text as shown, laid out by the formatter, and a
 * plain model of the characters before and behind the caret. After a key press both sides of the
 * shown caret must match the model. The country is not passed to the formatter; it is put into the
 * connected store, so that happens before the property runs.
 */
import fc from 'fast-check';
import { formatContactQuery } from '../../formatting/callNumbers';
import { connectStore } from '../../state/access';
import { placeCaret } from './caretPlace';

const charactersOf = (text: string): string => text.replace(/[\s().-]/g, '');

const keyPress = fc.record({
  key: fc.oneof(
    { weight: 6, arbitrary: fc.constantFrom(...'0123456789') },
    { weight: 3, arbitrary: fc.constant('Backspace') },
    { weight: 2, arbitrary: fc.constantFrom(...'+ ()-./,x＊#') },
    fc.constantFrom('+49 (0) 30 90182123', '0049 30 90182123', '503-555-0142', '+46 (0)70-123 45 67'),
  ),
  /** Where the caret is put before, if it is moved. */
  place: fc.option(fc.nat({ max: 30 }), { freq: 3 }),
});

test.each(['US', 'GB', 'AU', 'DE'])(
  'a field in %s keeps what is typed, and the caret behind it',
  (country) => {
    const state = { accountDetails: { details: { appCountryCode: country } } };
    connectStore({ getState: () => state } as never);
    fc.assert(
      fc.property(fc.array(keyPress, { maxLength: 30 }), (presses) => {
        let [shown, caret] = ['', 0];
        // What a field without a layout would hold before and behind its caret.
        let [before, after] = ['', ''];
        for (const { key, place } of presses) {
          if (place !== null) {
            const all = before + after;
            // An added plus is shown but is not in the model, so the difference is 1 with it and 0
            // without. The caret is kept behind it: place 0 becomes 1.
            const addedPlus = charactersOf(shown).length - all.length;
            caret = Math.min(Math.max(place, addedPlus), shown.length);
            // Shown '503-555' with the caret at 5 gives '503-5', so the model splits into '5035'
            // and '55'.
            before = all.slice(0, charactersOf(shown.slice(0, caret)).length - addedPlus);
            after = all.slice(before.length);
          }
          const [start, end] = [shown.slice(0, caret), shown.slice(caret)];
          const isDeleted = key === 'Backspace';
          const changed = isDeleted ? start.slice(0, -1) : start + key;
          // Deleting a layout character, such as a dash, takes nothing from the model.
          if (!isDeleted) before += charactersOf(key);
          else if (charactersOf(start.slice(-1))) before = before.slice(0, -1);

          const text = changed + end;
          shown = formatContactQuery(text, shown);
          caret = placeCaret({ text, caret: changed.length }, shown) ?? changed.length;

          const all = before + after;
          // From the eleventh character on, the American layout adds a plus. In front of a 1 it counts as typed.
          let plus = shown.startsWith('+') && !all.startsWith('+') && all.length > 10 ? '+' : '';
          if (shown.startsWith('+1 ')) [before, plus] = [plus + before, ''];
          expect([shown.slice(0, caret), shown.slice(caret)].map(charactersOf)).toEqual([
            plus + before,
            after,
          ]);
        }
      }),
      { numRuns: 1000 },
    );
  },
);
