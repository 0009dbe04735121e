import { CommonActions, StackActions, StackRouter, type NavigationAction } from '@react-navigation/native';
import { guardedRouter, removeAction, renewAction, type GuardOf } from './guardedRouter';

const guardOf: GuardOf = ({ name }) => (({ Call: 'busy', Checkout: 'busy', Ban: 'ban' }) as const)[name];
const routeNames = ['HomeScreen', 'LoginScreen', 'Wallet', 'Feedback', 'Call', 'Checkout', 'Ban'];
const options = { routeNames, routeParamList: {}, routeGetIdList: {} };

/** Routes are keyed by their names. One that is mounted anew reads "new …". */
function stackOf(names: string) {
  const plain = StackRouter({});
  const router = { ...plain, ...guardedRouter(guardOf)(plain) };
  const routes = names.split(' ').map((name) => ({ name, key: name }));
  let state = router.getRehydratedState({ routes, index: routes.length - 1 }, options);
  return {
    send(action: NavigationAction, source?: string) {
      const next = router.getStateForAction(state, { ...action, source } as never, options);
      if (next) state = router.getRehydratedState(next, options);
    },
    focus: (key: string) => (state = router.getStateForRouteFocus(state, key)),
    read: () => state.routes.map(({ name, key }) => (key === name ? name : `new ${name}`)).join(' '),
  };
}

const { navigate, goBack } = CommonActions;
const replace = (name: string) => StackActions.replace(name);
const push = (name: string) => StackActions.push(name);
const pop = () => StackActions.pop();
const reset = (name: string) => CommonActions.reset({ routes: [{ name }] });
const remove = (name: string) => removeAction(name as never);
const renew = (name: string) => renewAction(name as never);

// prettier-ignore
test.each<[string, string, NavigationAction, string | undefined, string]>([
  ['navigate returns to an open route', 'HomeScreen Wallet Feedback', navigate('Wallet'), undefined, 'HomeScreen Wallet'],
  ['nobody else takes a call off', 'HomeScreen Call Wallet', navigate('HomeScreen'), 'HomeScreen', 'HomeScreen Call Wallet'],
  ['not by a reset', 'HomeScreen Call', reset('HomeScreen'), undefined, 'HomeScreen Call'],
  ['nor by popping the front', 'HomeScreen Checkout', pop(), undefined, 'HomeScreen Checkout'],
  ['nor by replacing it', 'HomeScreen Checkout', replace('Wallet'), undefined, 'HomeScreen Checkout'],
  ['screens open above a call', 'HomeScreen Call', push('Wallet'), undefined, 'HomeScreen Call new Wallet'],
  ['the back key leaves a checkout that lets it', 'HomeScreen Checkout', goBack(), undefined, 'HomeScreen'],
  ['a covered call goes back by itself', 'HomeScreen Call Checkout', goBack(), 'Call', 'HomeScreen Checkout'],
  ['a covered checkout replaces itself', 'HomeScreen Checkout Feedback', replace('Wallet'), 'Checkout', 'HomeScreen new Wallet Feedback'],
  ['a route is removed by name', 'HomeScreen Call Checkout Feedback', remove('Checkout'), 'Checkout', 'HomeScreen Call Feedback'],
  ['removing the last route goes home', 'Checkout', remove('Checkout'), 'Checkout', 'new HomeScreen'],
  ['a route is opened anew', 'HomeScreen Wallet Feedback Checkout', renew('Wallet'), 'Checkout', 'HomeScreen new Wallet'],
  ['beneath what covers the sender', 'HomeScreen Wallet Feedback Call', renew('Wallet'), 'Feedback', 'HomeScreen new Wallet Call'],
  ['also where it was not open', 'HomeScreen Feedback', renew('Wallet'), 'Feedback', 'HomeScreen new Wallet'],
  ['from above a call it only leaves', 'HomeScreen Wallet Call Feedback', renew('Wallet'), 'Feedback', 'HomeScreen Wallet Call'],
  ['replacing by the home returns to it', 'HomeScreen Wallet Call', replace('HomeScreen'), 'Call', 'HomeScreen'],
  ['but spares what covers the sender', 'HomeScreen Call Feedback', replace('HomeScreen'), 'Call', 'HomeScreen Feedback'],
  ['and a call beneath it', 'HomeScreen Call Checkout', replace('HomeScreen'), 'Checkout', 'HomeScreen Call'],
  ['without a home it makes one', 'LoginScreen', replace('HomeScreen'), 'LoginScreen', 'new HomeScreen'],
  ['nothing opens above a ban', 'HomeScreen Ban', push('Wallet'), undefined, 'HomeScreen Ban'],
  ['the back key doesn’t leave it', 'HomeScreen Ban', goBack(), undefined, 'HomeScreen Ban'],
  ['a call beneath it still ends', 'HomeScreen Call Ban', goBack(), 'Call', 'HomeScreen Ban'],
  ['a ban lifts itself', 'HomeScreen Ban', reset('HomeScreen'), 'Ban', 'new HomeScreen'],
  ['and spares a call as it does', 'HomeScreen Call Ban', reset('HomeScreen'), 'Ban', 'HomeScreen Call'],
  ['a sign-out passes every guard', 'HomeScreen Call Ban', reset('LoginScreen'), undefined, 'new LoginScreen'],
])('%s', (_, before, action, source, after) => {
  const stack = stackOf(before);
  stack.send(action, source);
  expect(stack.read()).toBe(after);
});

test.each([goBack(), renew('Feedback')])(
  'a screen that has gone back takes no other with it: $type',
  (again) => {
    const stack = stackOf('HomeScreen Feedback Wallet');
    stack.send(goBack(), 'Wallet');
    stack.send(again, 'Wallet');
    expect(stack.read()).toBe('HomeScreen Feedback');
  },
);

test.each([navigate('Feedback'), navigate('HomeScreen'), reset('HomeScreen')])(
  'a screen that a sign-out has swept away doesn’t lead past the sign-in: $type',
  (lateAction) => {
    const stack = stackOf('HomeScreen Call');
    stack.send(reset('LoginScreen'));
    stack.send(lateAction, 'Call');
    expect(stack.read()).toBe('new LoginScreen');
  },
);

test('a call that has removed itself still opens its feedback', () => {
  const stack = stackOf('HomeScreen Call');
  stack.send(remove('Call'), 'Call');
  stack.send(navigate('Feedback'), 'Call');
  expect(stack.read()).toBe('HomeScreen new Feedback');
});

test('a change of tab in the covered home doesn’t end a call', () => {
  const stack = stackOf('HomeScreen Call');
  stack.focus('HomeScreen');
  expect(stack.read()).toBe('HomeScreen Call');
});
