/*
 * Checks that a refusal ends the sequence and that earlier successes are still reported.
 */
import { sendInOrder } from './sendInOrder';

test.each([
  { refused: 1, sent: [1], reports: [] },
  { refused: 3, sent: [1, 2, 3], reports: [[[1, 2]]] },
])(
  'a refusal of request $refused stops the rest, and what went before is reported',
  async ({ refused, sent, reports }) => {
    const refusal = new Error('Full');
    const send = jest.fn((id: number) =>
      id === refused ? Promise.reject(refusal) : Promise.resolve(),
    );
    const onAccepted = jest.fn();

    // `toBe` demands the very same error object, not a wrapped copy.
    await expect(sendInOrder([1, 2, 3, 4], send, onAccepted)).rejects.toBe(refusal);

    expect(send.mock.calls.flat()).toEqual(sent);
    // An empty list means that the callback was not called at all.
    expect(onAccepted.mock.calls).toEqual(reports);
  },
);
