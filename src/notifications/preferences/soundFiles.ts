import aurora from '../../../assets/sounds/aurora.mp3';
import bamboo from '../../../assets/sounds/bamboo.mp3';
import chord from '../../../assets/sounds/chord.mp3';
import circles from '../../../assets/sounds/circles.mp3';
import complete from '../../../assets/sounds/complete.mp3';
import hello from '../../../assets/sounds/hello.mp3';
import input from '../../../assets/sounds/input.mp3';
import keys from '../../../assets/sounds/keys.mp3';
import note from '../../../assets/sounds/note.mp3';
import popcorn from '../../../assets/sounds/popcorn.mp3';
import pulse from '../../../assets/sounds/pulse.mp3';
import synth from '../../../assets/sounds/synth.mp3';

/** By the sound's name, in the order of the picker. */
export const soundFiles: Record<string, number | undefined> = {
  aurora,
  bamboo,
  chord,
  circles,
  complete,
  hello,
  input,
  keys,
  note,
  popcorn,
  pulse,
  synth,
};
