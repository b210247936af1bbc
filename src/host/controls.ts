/** Exposes a browser twin's controls as `window.orvaHost.<name>`, for tests and the console. */
export function exposeControls(name: string, controls: object): void {
  const scope = globalThis as { orvaHost?: Record<string, object> };
  scope.orvaHost = { ...scope.orvaHost, [name]: controls };
}
