// Synthesises the app's sounds into assets/sounds/, which is in git: npm run sounds
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** A soft struck note, like a marimba's: its overtone dies away first. */
const note =
  (start, hertz, { loudness = 0.4, fade = 5 } = {}) =>
  (time) => {
    const t = time - start;
    if (t < 0) return 0;
    const wave = (multiple) => Math.sin(2 * Math.PI * hertz * multiple * t);
    return (
      loudness * Math.min(1, t / 0.008) * Math.exp(-fade * t) * (wave(1) + 0.3 * wave(2) * Math.exp(-9 * t))
    );
  };

const sounds = {
  // Two rising thirds and a rest. It ends in silence, so that it loops without a click.
  Ringing: {
    seconds: 2.6,
    rate: 11_025,
    notes: [note(0, 523.25), note(0.18, 659.25), note(0.62, 587.33), note(0.8, 783.99, { fade: 4 })],
  },
  // A quick run up a major chord, quiet enough to talk over.
  'gifts/gift_animation_sound': {
    seconds: 1.2,
    rate: 16_000,
    notes: [1046.5, 1318.51, 1567.98, 2093].map((hertz, i) =>
      note(i * 0.09, hertz, { loudness: 0.2, fade: 6 }),
    ),
  },
};

function wav({ seconds, rate, notes }) {
  const length = Math.round(seconds * rate);
  const file = Buffer.alloc(44 + 2 * length);
  file.write('RIFF____WAVEfmt ');
  file.writeUInt32LE(file.length - 8, 4);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20); // uncompressed
  file.writeUInt16LE(1, 22); // mono
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(2 * rate, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(2 * length, 40);
  for (let i = 0; i < length; i++) {
    const level = notes.reduce((sum, levelAt) => sum + levelAt(i / rate), 0);
    file.writeInt16LE(Math.round(32_767 * Math.tanh(level)), 44 + 2 * i);
  }
  return file;
}

for (const [name, sound] of Object.entries(sounds)) {
  const path = `assets/sounds/${name}.wav`;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, wav(sound));
  console.log(path);
}
