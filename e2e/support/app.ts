import { expect, type Locator, type Page } from '@playwright/test';
import type { Who } from '@/backend/world/cast';
import type { Backend } from '@/backend/createBackend';
import { sourceOf, type Answer } from './answers';
import { enlargeLetters } from './letters';
import { fromLocalStorage, seenHints, storedSession, toLocalStorage, type Stored } from './storage';
import { drag, type Point } from './touch';

export interface OpenOptions {
  /** Whose session is stored. Without it, the app is freshly installed. */
  as?: Who;
  /** Stored on top of the session, under the app's own key names. Null leaves a key out. */
  storage?: Stored;
  /** The one-time hints and a host's daily reminders count as seen in a stored session, unless "fresh". */
  hints?: 'seen' | 'fresh';
  /** How kits answer from the app's first line on, by names such as "permissions.status". */
  answers?: Record<string, Answer>;
  /** The share of their real waits that the HTTP clients keep between retries: a hundredth, unless told. */
  retryPace?: number;
  /**
   * `page.clock` can put the time forward. Installed by a test only after the app has opened, it would show 1970 for a
   * moment, in the middle of the start.
   */
  hasClock?: boolean;
  /** How much larger the person has set the letters: 1.3 is common. */
  letters?: number;
}

type InitScript = Awaited<ReturnType<Page['addInitScript']>>;

export type App = ReturnType<typeof createApp>;

/** The app on one device. Whatever reads from it can be handed to `expect.poll`. */
export function createApp(page: Page, backend: Backend) {
  const answers = new Map<string, string>();
  let answersScript: InitScript | undefined;
  let lettersScript: InitScript | undefined;

  async function keepAnswers(more: Record<string, Answer>) {
    for (const [name, answer] of Object.entries(more)) answers.set(name, sourceOf(answer));
    const members = [...answers].map(([name, source]) => `${JSON.stringify(name)}: ${source}`);
    await answersScript?.dispose();
    answersScript = await page.addInitScript(`globalThis.recorderAnswers = { ${members.join(',')} };`);
  }

  /** The names on the root stack, from the bottom up. */
  const routes = () =>
    page.evaluate(() => {
      const navigation = globalThis.devTools?.navigationRef;
      const stack = navigation?.isReady() ? navigation.getRootState() : undefined;
      return stack?.routes.map(({ name }) => name) ?? [];
    });

  /** The arguments of each call of a kit's method since the last load, oldest first. */
  const calls = (name: string): Promise<any[][]> =>
    page.evaluate((method) => globalThis.recorder.callsTo(method), name);

  /** The analytics events since the last load, oldest first: all, or those of one name. */
  const events = async (only?: string) =>
    (await calls('firebaseAnalytics.logEvent'))
      .map(([name, properties]) => ({
        name: name as string,
        properties: properties as Record<string, any>,
      }))
      .filter(({ name }) => !only || name === only);

  return {
    page,
    routes,
    /** What the screen in front was opened with. */
    params: () => page.evaluate(() => devTools.navigationRef.getCurrentRoute()?.params as any),
    calls,
    events,

    /** Fills the storage once, so that `page.reload()` is a restart with whatever the app has made of it. */
    open: async ({
      as,
      storage,
      hints = as ? 'seen' : 'fresh',
      answers: first = {},
      retryPace = 0.01,
      letters,
      hasClock,
    }: OpenOptions = {}) => {
      if (hasClock) await page.clock.install();
      const stored = {
        ...(as && storedSession(backend, as)),
        ...(hints === 'seen' && seenHints()),
        ...storage,
      };
      await page.goto('about:blank');
      await page.context().setStorageState({
        cookies: [],
        origins: [{ origin: backend.url, localStorage: toLocalStorage(stored) }],
      });
      await keepAnswers(first);
      await page.addInitScript(`globalThis.retryPaceFactor = ${retryPace};`);
      await lettersScript?.dispose();
      lettersScript = letters ? await page.addInitScript(enlargeLetters, letters) : undefined;
      await page.goto(backend.url);
    },

    storage: async () => fromLocalStorage(await page.evaluate(() => Object.entries<string>(localStorage))),

    /** Holds from now on, also over reloads. */
    answer: async (name: string, answer: Answer) => {
      await keepAnswers({ [name]: answer });
      await page.evaluate(`globalThis.recorder?.answer(${JSON.stringify(name)}, ${sourceOf(answer)})`);
    },

    /** Speaks for a kit: calls the listeners that were given to a method such as "links.onLink". */
    emit: (name: string, ...args: unknown[]) =>
      page.evaluate((event) => globalThis.recorder.emit(event.name, ...event.args), { name, args }),

    eventProperties: async (name: string) => (await events(name)).map(({ properties }) => properties),

    /**
     * The system tells of an outage and of its end, at which the app asks for its start-up configuration again. Nothing
     * is cut off: on a busy machine that would be the code of a screen, which a phone has on board.
     */
    reconnect: async () => {
      await page.evaluate(() => {
        Object.defineProperty(navigator, 'onLine', { value: false, configurable: true });
        dispatchEvent(new Event('offline'));
      });
      await page.evaluate(() => {
        Reflect.deleteProperty(navigator, 'onLine');
        dispatchEvent(new Event('online'));
      });
    },

    /** The app goes to the background, or comes back. */
    setInBackground: (isInBackground: boolean) =>
      page.evaluate(
        (state) => {
          Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
          document.dispatchEvent(new Event('visibilitychange'));
        },
        isInBackground ? 'hidden' : 'visible',
      ),

    /** Waits until the splash screen has made way, as it would replace the new screen otherwise. */
    navigate: async (route: string, params?: object) => {
      await expect.poll(async () => (await routes())[0] ?? 'SplashScreen').not.toBe('SplashScreen');
      await page.evaluate(
        (target) =>
          globalThis.devTools?.navigationRef.dispatch({
            type: 'NAVIGATE',
            payload: target,
          }),
        { name: route, params },
      );
    },

    /** Android's back key. It may leave the page, unless "backButton.exitApp" was given an answer. */
    pressBack: async () => {
      await page.goBack({ waitUntil: 'commit' });
    },

    drag: (from: Locator | Point, by: Partial<Point>) => drag(page, from, by),
  };
}
