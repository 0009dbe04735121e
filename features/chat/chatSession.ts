import { STORAGE_KEYS } from '@/constants/storageKeys';
import { chatClient } from '@/core/chatClient';
import { getEnvVars } from '@/core/env';
import { attempt, logError } from '@/core/errors';
import { watchPerson } from '@/core/state/person';
import { fetchData, saveData } from '@/core/storage/storage';
import { getStreamUser } from '@/core/streamUser';
import { wait } from '@/core/utils/values';
import { ChatTokenRefused, type ChatOwner } from '@/platform/kits/chatService/contract';
import { device } from '@/platform/kits/device';
import { notifications } from '@/platform/kits/notifications';
import { getChatToken, storedChatToken, tokenSourceFrom } from './chatToken';

/** Earlier builds registered the device with another push provider. */
const FIRST_BUILD_WITH_PROVIDER = 21;

const REGISTER_AGAIN_MS = 30_000;
/** How long a logout waits at most for a registration under way. */
const REGISTRATION_MS = 1000;

let disconnections = 0;
/** From a logout's first chat step until the person has changed. */
let isLeaving = () => false;
/** While the last connected person is still there. */
let wantsPushes = () => false;
let registration: Promise<unknown> | undefined;
let nextRegistration: ReturnType<typeof setTimeout> | undefined;

/** Like `watchPerson`, but over as soon as a logout begins: a start during it would register the device again. */
export function watchChatSession(): () => boolean {
  const isSamePerson = watchPerson();
  return () => isSamePerson() && !isLeaving();
}

export const setChatInitialized = () => saveData(STORAGE_KEYS.CHAT_FEATURE_USED, true);

/** Chat has been started on this install, by anybody. */
export const isChatActive = async () => Boolean(await fetchData(STORAGE_KEYS.CHAT_FEATURE_USED));

/** Connects the stored person. Gives nothing after a failure, and throws only when a fresh token is refused too. */
export async function initializeChat(): Promise<ChatOwner | undefined> {
  const isCurrent = watchChatSession();
  try {
    const token = await getChatToken();
    if (!token) throw new Error('Failed fetching chat token');
    return await connectChatUser(token, isCurrent);
  } catch (firstError) {
    if (!isCurrent()) return undefined;
    await saveData(STORAGE_KEYS.CHAT_TOKEN, '');
    const token = await getChatToken(true);
    const owner = token ? await connectChatUser(token, isCurrent) : undefined;
    if (!owner) logError('Error at Chat Initialization: ', firstError);
    return owner;
  }
}

async function connectChatUser(token: string, isCurrent: () => boolean) {
  try {
    const owner = await connect(token, isCurrent);
    if (owner) register(isCurrent);
    return owner;
  } catch (error) {
    if (error instanceof ChatTokenRefused) throw error;
    logError('Error at connectChatUser: ', error);
    return undefined;
  }
}

async function connect(token: string, isCurrent: () => boolean) {
  const { id, name } = await getStreamUser();
  return isCurrent()
    ? chatClient.connect({ id, name: name ?? undefined }, tokenSourceFrom(token))
    : undefined;
}

/** Nobody waits for it but a logout. */
function register(isCurrent: () => boolean) {
  registration = attempt('Error registering the chat push device:', () => registerPushDevice(isCurrent));
}

/** Without it, nothing tells of a message that comes in the background. So a failure is followed by another try. */
async function registerPushDevice(isCurrent: () => boolean): Promise<void> {
  wantsPushes = isCurrent;
  clearTimeout(nextRegistration);
  try {
    const pushToken = await notifications.pushToken();
    if (
      !(await fetchData(STORAGE_KEYS.PUSH_PROVIDER_UPGRADED)) &&
      Number(device.app().buildNumber) >= FIRST_BUILD_WITH_PROVIDER &&
      (await unRegisterFCMToken(pushToken))
    ) {
      await saveData(STORAGE_KEYS.PUSH_PROVIDER_UPGRADED, true);
    }
    if (isCurrent()) await chatClient.addPushDevice(pushToken, getEnvVars().STREAM_PUSH_PROVIDER);
  } catch (error) {
    if (isCurrent()) nextRegistration = setTimeout(registerForChatPushes, REGISTER_AGAIN_MS);
    throw error;
  }
}

/** Once more, as after a push token that has come late, or has changed. */
export function registerForChatPushes(): void {
  if (wantsPushes()) register(wantsPushes);
}

/** Stops chat pushes to this device, and says whether that worked. */
async function unRegisterFCMToken(token?: string): Promise<boolean> {
  try {
    await chatClient.removePushDevice(token ?? (await notifications.pushToken()));
    return true;
  } catch (error) {
    logError('Error at unRegisterFCMToken: ', error);
    return false;
  }
}

export async function disconnectChat(): Promise<void> {
  disconnections++;
  await attempt('Error disconnecting the chat:', () => chatClient.disconnect());
}

/** An earlier run may have registered the device, and only its person can take that back: so they connect for it. */
async function stopChatPushes() {
  isLeaving = watchPerson();
  const atStart = disconnections;
  const isCurrent = () => disconnections === atStart;
  if (!chatClient.userID()) {
    const token = await storedChatToken();
    if (!token) return;
    await connect(token, isCurrent).catch(async (error: unknown) => {
      const fresh = error instanceof ChatTokenRefused && isCurrent() && (await getChatToken(true));
      if (!fresh) throw error;
      return connect(fresh, isCurrent);
    });
  }
  await Promise.race([registration, wait(REGISTRATION_MS)]); // or the removal might overtake it
  if (isCurrent()) await unRegisterFCMToken();
}

/** Two steps, so that the chat is disconnected also when the first never ends. */
export const chatLogoutSteps = [stopChatPushes, disconnectChat];
