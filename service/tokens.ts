/*
 * Keeps the state of the sign-in flow and moves a user from one kind of random key to the next.
 * startSignIn stores a challenge, finishSignIn replaces it by a code for the user's email, and
 * exchangeCode turns that code into an access token and a refresh token through issue. put and
 * valid handle the three maps whose entries run out; an expired entry leaves its map when it is
 * next looked up.
 */
import { createHash, randomBytes } from 'node:crypto';

const CODE_LIFETIME = 5 * 60_000;
const SIGN_IN_LIFETIME = 30 * 60_000;

/**
 * A sign-in has no email yet, and an access token needs no challenge; put gets an empty text for
 * these. until is in milliseconds since the epoch.
 */
type Entry = { email: string; challenge: string; until: number };

export type TokenResponse = { authToken: string; authTokenExpiration: string; refreshToken: string };

const randomToken = (): string => randomBytes(32).toString('base64url');

/** Sign-ins under way, authorization codes, access tokens and refresh tokens, all in memory. */
export class Tokens {
  private readonly lifetime: number;
  private readonly signIns = new Map<string, Entry>();
  private readonly codes = new Map<string, Entry>();
  private readonly accessTokens = new Map<string, Entry>();
  /**
   * These have no end time: one works until its successor is used or the map is cleared.
   */
  private readonly refreshTokens = new Map<string, { email: string; former?: string }>();

  constructor(lifetimeInSeconds: number) {
    this.lifetime = lifetimeInSeconds * 1000;
  }

  startSignIn(challenge: string): string {
    return this.put(this.signIns, '', challenge, SIGN_IN_LIFETIME);
  }

  isSignInOpen(id: string): boolean {
    return this.valid(this.signIns, id) !== undefined;
  }

  /** Ends a sign-in whose password was right; the code is good for one exchange. */
  finishSignIn(id: string, email: string): string {
    const signIn = this.valid(this.signIns, id);
    this.signIns.delete(id);
    if (!signIn) throw new Error('The sign-in is not open');
    return this.put(this.codes, email, signIn.challenge, CODE_LIFETIME);
  }

  exchangeCode(code: string, verifier: string): TokenResponse | null {
    const entry = this.valid(this.codes, code);
    // Deleted before the verifier is checked, so a wrong verifier uses up the code as well.
    this.codes.delete(code);
    const challenge = createHash('sha256').update(verifier).digest('base64url');
    return entry && entry.challenge === challenge ? this.issue(entry.email) : null;
  }

  /** The response carries the next refresh token. It may be lost, so the former one works until the next is used. */
  refresh(token: string): TokenResponse | null {
    const entry = this.refreshTokens.get(token);
    if (!entry) return null;
    // Example: refresh(A) issues B with former A, and both work. refresh(B) deletes A and issues C
    // with former B.
    if (entry.former) this.refreshTokens.delete(entry.former);
    return this.issue(entry.email, token);
  }

  userOf(accessToken: string): string | undefined {
    return this.valid(this.accessTokens, accessToken)?.email;
  }

  expireAccessTokens(): void {
    this.accessTokens.clear();
  }

  expireRefreshTokens(): void {
    this.refreshTokens.clear();
  }

  issue(email: string, former?: string): TokenResponse {
    const authToken = this.put(this.accessTokens, email, '', this.lifetime);
    const refreshToken = randomToken();
    this.refreshTokens.set(refreshToken, { email, former });
    return {
      authToken,
      authTokenExpiration: new Date(Date.now() + this.lifetime).toISOString(),
      refreshToken,
    };
  }

  private put(entries: Map<string, Entry>, email: string, challenge: string, lifetime: number): string {
    const key = randomToken();
    entries.set(key, { email, challenge, until: Date.now() + lifetime });
    return key;
  }

  private valid(entries: Map<string, Entry>, key: string): Entry | undefined {
    const entry = entries.get(key);
    // An entry is already out at the exact millisecond of until.
    if (entry && entry.until > Date.now()) return entry;
    entries.delete(key);
    return undefined;
  }
}
