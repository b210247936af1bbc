/**
 * Where the browser stands in for a phone's service, tests and people at the console drive the stand-in
 * through `window.orvaHost.<name>`.
 */
export function exposeControls(name: string, controls: object): void {
  const scope = globalThis as { orvaHost?: Record<string, object> };
  scope.orvaHost = { ...scope.orvaHost, [name]: controls };
}
