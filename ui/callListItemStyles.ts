import { StyleSheet } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

const { white } = colors.base;
const { white10, white60, white70 } = colors.whiteOpacity;

/** The look of a person's row, in a host's call logs and in the chat list. */
export const callListItemStyles = StyleSheet.create({
  container: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', padding: 16 },
  userContainer: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  userSection: { flex: 1, flexDirection: 'row', marginRight: 24 },
  userImage: { width: 45, height: 45, borderRadius: 20, marginRight: 12 },
  durationContainer: { flex: 1, alignItems: 'flex-start' },
  name: { ...typography.label2, maxWidth: '100%', color: white, textTransform: 'capitalize' },
  duration: { flexDirection: 'row', flexWrap: 'wrap', maxWidth: '100%', marginTop: 5 },
  durationItem: { flexDirection: 'row', alignItems: 'center' },
  time: { ...typography.label4, marginLeft: 5, color: white60 },
  bookingTime: { ...typography.label4, color: white60 },
  dotSeparator: { ...typography.label4, color: white60 },
  details: { alignItems: 'flex-end' },
  earnedMoney: { flexDirection: 'row', alignItems: 'center' },
  price: { ...typography.body1, paddingRight: 10, color: white },
  iconBackground: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    margin: 8,
    borderRadius: 20,
    backgroundColor: white10,
  },
  lastReadMsg: { ...typography.label4, marginLeft: 5, color: white70 },
  unreadBadge: {
    minWidth: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: '#FF3B30',
  },
  unreadCount: { ...typography.label2P, color: white, textAlign: 'center' },
  lastMsgTime: { ...typography.label3, marginLeft: 8, color: white70 },
  onlineIndicator: {
    position: 'absolute',
    top: 35,
    right: 5,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: white,
  },
});
