/*
 * Checks, with a mocked sink, that the device properties go out once and before any tracked event.
 */
import { createEventSink } from './eventSink';
import { productAnalytics } from './productAnalytics';

jest.mock('./eventSink', () => ({ createEventSink: jest.fn() }));

test('the device is described once, ahead of the first event', () => {
  const send = jest.fn();
  // Must precede the first track call, which creates the sink.
  jest.mocked(createEventSink).mockReturnValue({ send });
  productAnalytics.track('First');
  productAnalytics.track('Second');
  expect(send.mock.calls.map(([entry]) => entry)).toMatchObject([
    {
      userProperties: { setOnce: { isDeviceZoomed: false, fontScale: expect.stringMatching(/^\d\.\d\d$/) } },
    },
    { event: 'First' },
    { event: 'Second' },
  ]);
});
