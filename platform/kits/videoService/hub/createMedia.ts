import { createStore } from 'zustand/vanilla';

/** Small, as several pages of a test share one processor. */
const CAMERA = { width: 360, height: 480, frameRate: 12 };

type Kind = 'audio' | 'video';
type Signal = { description: RTCSessionDescriptionInit } | { candidate: RTCIceCandidateInit };

/** Sound and picture from page to page, on one machine or network: there is no server to find a way through others. */
export function createMedia(send: (seat: number, signal: Signal) => void) {
  const pictures = createStore<Record<'own' | 'remote', MediaStream | null>>(() => ({
    own: null,
    remote: null,
  }));
  const devices: Partial<Record<Kind, Promise<MediaStream>>> = {};
  let peer: {
    seats: string;
    otherSeat: number;
    connection: RTCPeerConnection;
    turn: Promise<unknown>;
  } | null;
  let loudspeaker: HTMLAudioElement | undefined;

  /** Both kinds are agreed on at the start, so that switching a device needs no new agreement. */
  async function sendTracks() {
    for (const { receiver, sender } of peer?.connection.getTransceivers() ?? []) {
      const stream = await devices[receiver.track.kind as Kind]?.catch(() => undefined);
      await sender.replaceTrack(stream?.getTracks()[0] ?? null).catch(() => {}); // closed meanwhile
    }
  }

  async function switchDevice(kind: Kind, isOn: boolean) {
    if (isOn === kind in devices) return;
    const before = devices[kind];
    const asked = isOn ? navigator.mediaDevices.getUserMedia({ [kind]: kind === 'audio' || CAMERA }) : null;
    if (asked) devices[kind] = asked;
    else delete devices[kind];
    void before?.then(stop, () => {});

    const stream = await asked?.catch((error) => {
      if (devices[kind] === asked) delete devices[kind];
      throw error;
    });
    if (kind === 'video' && devices.video === (asked ?? undefined))
      pictures.setState({ own: stream ?? null });
    await sendTracks();
  }

  function inTurn(work: (connection: RTCPeerConnection, otherSeat: number) => Promise<void>) {
    if (!peer) return;
    const { connection, otherSeat } = peer;
    peer.turn = peer.turn
      .then(() => work(connection, otherSeat))
      .catch((error) => connection.signalingState === 'closed' || console.warn('Call media:', error));
  }

  async function describe(connection: RTCPeerConnection, otherSeat: number) {
    for (const transceiver of connection.getTransceivers()) transceiver.direction = 'sendrecv';
    await connection.setLocalDescription();
    send(otherSeat, { description: connection.localDescription!.toJSON() });
    await sendTracks();
  }

  function disconnect() {
    peer?.connection.close();
    peer = null;
    if (loudspeaker) {
      loudspeaker.srcObject = null; // a playing element is kept for ever
      loudspeaker.remove();
    }
    pictures.setState({ remote: null });
  }

  function play({ track }: RTCTrackEvent) {
    const stream = new MediaStream([track]);
    if (track.kind === 'video') return pictures.setState({ remote: stream });
    loudspeaker = Object.assign(document.createElement('audio'), { srcObject: stream, autoplay: true });
    document.body.append(loudspeaker);
  }

  return {
    pictures,
    switchDevice,
    disconnect,

    /** Whoever sat down later makes the offer. */
    connect(ownSeat: number, otherSeat: number) {
      const seats = `${ownSeat} ${otherSeat}`;
      if (peer?.seats === seats) return;
      disconnect();
      const connection = new RTCPeerConnection();
      peer = { seats, otherSeat, connection, turn: Promise.resolve() };
      connection.ontrack = play;
      connection.onicecandidate = ({ candidate }) =>
        candidate && send(otherSeat, { candidate: candidate.toJSON() });
      if (ownSeat < otherSeat) return;
      for (const kind of ['audio', 'video']) connection.addTransceiver(kind);
      inTurn(describe);
    },

    receive(fromSeat: number, signal: Signal) {
      if (peer?.otherSeat !== fromSeat) return;
      inTurn(async (connection, otherSeat) => {
        if ('candidate' in signal) return connection.addIceCandidate(signal.candidate);
        await connection.setRemoteDescription(signal.description);
        if (signal.description.type === 'offer') await describe(connection, otherSeat);
      });
    },
  };
}

const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());
