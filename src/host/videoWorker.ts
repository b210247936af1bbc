// `import` would take the package's other build, which asks for an address that modules in a worker lack.
// eslint-disable-next-line @typescript-eslint/no-require-imports
const createFFmpegCore = require('@ffmpeg/core') as (options: {
  mainScriptUrlOrBlob: string;
}) => Promise<FFmpegCore>;

type FFmpegCore = {
  /** The exit status of the last run. */
  ret: number;
  exec(...options: string[]): void;
  FS: {
    analyzePath(path: string): { exists: boolean };
    readFile(path: string): Uint8Array<ArrayBuffer>;
    writeFile(path: string, content: Uint8Array): void;
  };
};

export type VideoJob = { wasm: string; video: Blob; options: string[] };
export type VideoAnswer = { exitStatus: number; content: Uint8Array<ArrayBuffer> | null };

const [INPUT, OUTPUT] = ['input', 'output.mp4'];

async function convert({ wasm, video, options }: VideoJob): Promise<VideoAnswer> {
  // The core reads the URL of its binary from this fragment.
  const core = await createFFmpegCore({ mainScriptUrlOrBlob: `#${btoa(JSON.stringify({ wasmURL: wasm }))}` });
  core.FS.writeFile(INPUT, new Uint8Array(await video.arrayBuffer()));
  core.exec('-i', INPUT, ...options, OUTPUT);
  const hasOutput = core.FS.analyzePath(OUTPUT).exists;
  return { exitStatus: core.ret, content: hasOutput ? core.FS.readFile(OUTPUT) : null };
}

self.onmessage = ({ data }: MessageEvent<VideoJob>) => {
  convert(data).then(
    (answer) => self.postMessage(answer),
    // Thrown outside the promise, the failure reaches the page as the worker's error.
    (error) =>
      setTimeout(() => {
        throw error;
      }),
  );
};
