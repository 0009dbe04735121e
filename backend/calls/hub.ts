import type { WebSocket } from 'ws';
import type { News, Notice, Question, Room, RoomName, Step } from '@/platform/kits/videoService/hub/frames';
import { withAddresses } from '../http/addresses';
import type { Upgrade } from '../http/upgrades';
import { streamIdOf, userProfile } from '../world/person';
import type { World } from '../world/types';
import { createRoom, isMember, isUnanswered, takeStep, type RoomStep } from './rooms';

interface Device {
  userId: string;
  socket: WebSocket;
  origin: string;
  isWelcome: boolean;
  /** The rooms that it has joined. */
  sitsIn: Set<Room>;
}

export interface StepFault {
  userId: string;
  step: Step['step'];
  kind: 'fail' | 'hang';
  times: number;
}

export type CallHub = ReturnType<typeof createCallHub>;

/** Brings browsers together for a call: it rings, keeps who is in, and passes their signals on. */
export function createCallHub(world: World) {
  const devices = new Set<Device>();
  /** With the time at which each began to ring. */
  const rooms = new Map<Room, number>();
  const listeners: ((room: Room, news: News) => void)[] = [];
  const steps: { userId: string; step: Step }[] = [];
  const faults = {
    steps: new Set<StepFault>(),
    hanging: [] as (() => void)[],
    /** Whose devices get no line. */
    broken: new Set<string>(),
  };

  const devicesOf = (userId: string) =>
    [...devices].filter((device) => device.userId === userId && device.isWelcome);
  const send = (device: Device, notice: Notice) =>
    device.socket.send(JSON.stringify(withAddresses(notice, device.origin)));
  const findRoom = (id: unknown, type?: string) =>
    [...rooms.keys()].find((room) => room.id === String(id) && room.type === (type ?? room.type));

  function announce(room: Room, news?: News) {
    for (const { userId } of room.members) {
      for (const device of devicesOf(userId)) send(device, { is: 'room', room, news });
    }
    if (news) for (const listener of listeners) listener(room, news);
  }

  const act = (room: Room, by: string, step: RoomStep) =>
    takeStep(room, by, step, (news) => announce(room, news));

  function open(name: RoomName, creator: string, ring: Extract<Step, { step: 'ring' }>) {
    const room = createRoom(name, creator, world, ring);
    rooms.set(room, Date.now());
    return room;
  }

  function answer(device: Device, question: Question) {
    const { userId } = device;
    const room =
      findRoom(question.room.id, question.room.type) ??
      (question.step === 'ring' ? open(question.room, userId, question) : undefined);
    if (!room || !isMember(room, userId)) throw new Error('You are no member of such a call');
    if (room.isOver) send(device, { is: 'room', room });
    if (question.step === 'signal') return passOn(room, userId, question);
    if (question.step === 'leave' && !device.sitsIn.delete(room)) return;
    act(room, userId, question);
    if (question.step !== 'join') return;
    for (const other of devicesOf(userId)) other.sitsIn.delete(room);
    device.sitsIn.add(room);
  }

  function passOn(room: Room, by: string, { seat, signal }: { seat: number; signal: unknown }) {
    const from = room.seats.find(({ userId }) => userId === by);
    const to = room.seats.find((candidate) => candidate.seat === seat);
    if (!from || !to) return;
    const notice = {
      is: 'signal',
      room: { type: room.type, id: room.id },
      fromSeat: from.seat,
      signal,
    } as const;
    for (const device of devicesOf(to.userId)) send(device, notice);
  }

  async function receive(device: Device, frame: string) {
    let ask = 0;
    try {
      const question: Question = JSON.parse(frame);
      const { ask: number, room: _room, ...step } = question;
      ask = number;
      if (step.step !== 'signal') steps.push({ userId: device.userId, step });
      const fault = [...faults.steps].find(
        (each) => each.userId === device.userId && each.step === step.step,
      );
      if (fault && --fault.times <= 0) faults.steps.delete(fault);
      if (fault?.kind === 'fail') throw new Error('Something went wrong');
      if (fault) await new Promise<void>((release) => faults.hanging.push(release));
      if (fault && step.step === 'join' && !devices.has(device)) return;
      answer(device, question);
      send(device, { is: 'answer', ask });
    } catch (error) {
      send(device, { is: 'answer', ask, refusal: (error as Error).message });
    }
  }

  /** A call that still rings also rings on a device that comes late, as a push would make it. */
  function welcome(device: Device) {
    if (device.isWelcome || faults.broken.has(device.userId)) return;
    device.isWelcome = true;
    send(device, { is: 'welcome' });
    for (const [room, madeAt] of rooms) {
      const isCalled = isMember(room, device.userId) && room.creator !== device.userId;
      const stillRings = isUnanswered(room) && Date.now() - madeAt < room.ringMs.called;
      if (isCalled && stillRings) send(device, { is: 'room', room });
    }
  }

  function remove(device: Device) {
    if (!devices.delete(device)) return;
    device.socket.terminate();
    for (const room of device.sitsIn) act(room, device.userId, { step: 'leave' });
  }

  function mend() {
    faults.steps.clear();
    faults.broken.clear();
    for (const release of faults.hanging.splice(0)) release();
    devices.forEach(welcome);
  }

  return {
    steps,
    faults,
    mend,
    open,
    act,
    announce,
    findRoom,
    rooms: () => [...rooms.keys()],
    onNews: (listener: (typeof listeners)[number]) => void listeners.push(listener),
    isReachable: (userId: string) => devicesOf(userId).length > 0,
    tell: (userId: string, notice: Notice) => devicesOf(userId).forEach((device) => send(device, notice)),
    cutOff: (userId: string) => devicesOf(userId).forEach(remove),

    admit({ token, origin, accept, turnAway }: Upgrade) {
      const person = world.people.find((candidate) => userProfile(candidate).stream_token === token);
      if (!person) return turnAway('401 Unauthorized');

      accept((socket) => {
        const device: Device = {
          userId: streamIdOf(person),
          socket,
          origin,
          isWelcome: false,
          sitsIn: new Set(),
        };
        devices.add(device);
        socket.on('message', (frame: Buffer) => device.isWelcome && void receive(device, frame.toString()));
        socket.on('close', () => remove(device));
        welcome(device);
      });
    },

    reset() {
      devices.forEach(remove);
      rooms.clear();
      steps.length = 0;
      mend();
    },
  };
}
