// Synthesizes the notification sounds in assets/sounds. Needs `ffmpeg` on the path; run it after changing a tune.
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './build.ts';

const FOLDER = join(ROOT, 'assets/sounds');

/** Notes in semitones from 440 Hz, the seconds between them, and how fast each fades. */
const TUNES: Record<string, [notes: number[], gap: number, decay: number]> = {
  aurora: [[0, 7, 14, 16], 0.16, 4],
  bamboo: [[-2, 3], 0.11, 22],
  chord: [[3, 7, 10], 0, 5],
  circles: [[10, 7, 10, 15], 0.1, 9],
  complete: [[10, 15], 0.12, 7],
  hello: [[12, 8], 0.22, 7],
  input: [[19, 19], 0.08, 26],
  keys: [[3, 5, 7, 10], 0.07, 13],
  note: [[15], 0, 6],
  popcorn: [[17, 12, 21, 14], 0.06, 38],
  pulse: [[5, 5, 5], 0.18, 14],
  synth: [[-5, 7, 2, 14], 0.09, 8],
};

mkdirSync(FOLDER, { recursive: true });
for (const [name, [notes, gap, decay]] of Object.entries(TUNES)) {
  const voices = notes.map((note, index) => {
    const time = `max(t-${index * gap},0)`;
    return `0.3*sin(2*PI*${440 * 2 ** (note / 12)}*${time})*exp(-${decay}*${time})`;
  });
  const source = `aevalsrc='${voices.join('+')}':d=${notes.length * gap + 5 / decay}`;
  const options = '-v error -y -bitexact -b:a 48k'.split(' ');
  execFileSync('ffmpeg', ['-f', 'lavfi', '-i', source, ...options, join(FOLDER, `${name}.mp3`)]);
}
