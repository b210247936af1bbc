export type Result = { name: string; ratio: number; aim: number | null; detail: string };

export const median = (values: number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

/**
 * Measures two ways of doing a thing in turn, so that a busy machine slows both, and compares their medians.
 */
export async function compare(
  name: string,
  aim: number | null,
  rounds: number,
  measured: () => Promise<number>,
  reference: () => Promise<number>,
): Promise<Result> {
  const times: [number, number][] = [];
  await reference();
  await measured();
  for (let round = 0; round < rounds; round += 1) times.push([await measured(), await reference()]);
  const [own, other] = [0, 1].map((index) => median(times.map((pair) => pair[index])));
  return { name, ratio: own / other, aim, detail: `${own.toFixed(0)} ms against ${other.toFixed(0)} ms` };
}
