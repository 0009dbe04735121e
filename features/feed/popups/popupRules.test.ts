import { mayReleaseHints, popupsToDraw, type FeedSituation, type HintSituation } from './popupRules';

const agreed = (acknowledged_community_guidelines: boolean | null) => ({
  user: { acknowledged_community_guidelines },
});

const calm: FeedSituation = {
  ...agreed(true),
  isFocused: true,
  isTabActive: true,
  isStartUpActionHandled: true,
  isProfileUsernameUpdate: false,
  wantsRating: false,
  wantsGuidelines: false,
  wantsLowBalance: false,
  wantsUsername: false,
};
const allButRating = { wantsGuidelines: true, wantsLowBalance: true, wantsUsername: true };
const all = { ...allButRating, wantsRating: true };

test.each<[string, Partial<FeedSituation>, string[]]>([
  ['the rating goes before everything', all, ['rating']],
  ['the rating does not wait for the start-up action', { ...all, isStartUpActionHandled: false }, ['rating']],
  [
    'nor does the low balance, but all others do',
    { ...allButRating, isStartUpActionHandled: false },
    ['lowBalance'],
  ],
  [
    'the guidelines keep offers and username back',
    { ...agreed(false), wantsGuidelines: true, wantsUsername: true },
    ['guidelines'],
  ],
  [
    'a record without the flag gets guidelines and offers',
    { ...agreed(null), wantsGuidelines: true },
    ['guidelines', 'offers'],
  ],
  [
    'the low balance keeps the username back',
    { wantsLowBalance: true, wantsUsername: true },
    ['offers', 'lowBalance'],
  ],
  ['the username comes last', { wantsUsername: true }, ['offers', 'username']],
  ['never for who has chosen one', { wantsUsername: true, isProfileUsernameUpdate: true }, ['offers']],
  ['under another screen only the offers stay', { ...allButRating, isFocused: false }, ['offers']],
  ['on another tab nothing shows', { ...all, isTabActive: false }, []],
  ['no offers without a user', { user: null }, []],
])('%s', (_, situation, expected) => {
  const drawn = Object.entries(popupsToDraw({ ...calm, ...situation })).filter(([, isDrawn]) => isDrawn);
  expect(drawn.map(([name]) => name)).toEqual(expected);
});

const newcomer: HintSituation = {
  hasHosts: true,
  isFocused: true,
  rechargeCount: 0,
  isUsernamePopupEnabled: false,
  isProfileUsernameUpdate: false,
  isClear: true,
};
const named = { isUsernamePopupEnabled: true, isProfileUsernameUpdate: true };

test.each<[string, Partial<HintSituation>, boolean]>([
  ['follow for a newcomer when no username is asked for', {}, true],
  ['wait for the first hosts', { hasHosts: false }, false],
  ['wait for the start-up configuration', { isUsernamePopupEnabled: undefined }, false],
  ['wait for the focus', { isFocused: false }, false],
  ['are not released here for a paying customer', { rechargeCount: 1 }, false],
  ['wait for the username sheet', { isUsernamePopupEnabled: true }, false],
  ['follow once the username is chosen', { ...named, rechargeCount: 1 }, true],
  ['but wait for offers even then', { ...named, isClear: false }, false],
])('hints %s', (_, situation, expected) => {
  expect(mayReleaseHints({ ...newcomer, ...situation })).toBe(expected);
});
