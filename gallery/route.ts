import { useSyncExternalStore } from 'react';
import { orva } from '../src/theme/orvaTokens';
import { ThemeProvider } from '../src/theme/ThemeProvider';
import { vantorel } from '../src/theme/vantorelTokens';

const tokenSets = { orva, vantorel };
type TokenSetName = keyof typeof tokenSets;

export interface Route {
  section: string;
  /** Position of the one example that fills the screen. */
  example?: number;
  tokens: TokenSetName;
}

/** `#/avatar`, `#/list-item/3` for one example alone, each with `?vantorel` for the other token set. */
function parse(hash: string): Route {
  const [path, query] = hash.replace(/^#?\/?/, '').split('?');
  const [section, example] = path.split('/');
  return {
    section,
    example: example ? Number(example) : undefined,
    tokens: query === 'vantorel' ? 'vantorel' : 'orva',
  };
}

const href = ({ section, example, tokens }: Route): string =>
  `#/${section}${example === undefined ? '' : `/${example}`}${tokens === 'orva' ? '' : `?${tokens}`}`;

const subscribe = (listener: () => void) => {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};

let hash = window.location.hash;
let current = parse(hash);

function read(): Route {
  if (hash !== window.location.hash) {
    hash = window.location.hash;
    current = parse(hash);
  }
  // Components read the theme while rendering, so switch the token set first.
  if (ThemeProvider.designToken !== tokenSets[current.tokens])
    ThemeProvider.designToken = tokenSets[current.tokens];
  return current;
}

export const useRoute = (): Route => useSyncExternalStore(subscribe, read);

export const go = (route: Route): void => {
  window.location.hash = href(route);
};
