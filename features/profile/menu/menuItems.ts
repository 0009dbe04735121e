import { Strings } from '@/constants/strings';
import { wordsOf } from '@/core/utils/values';
import type { IconName } from '@/ui/Icon';
import type { MenuProfile } from './requests';

export interface MenuItem {
  label: string;
  icon: IconName;
  onPressScreen:
    | 'WalletScreen'
    | 'TransactionsScreen'
    | 'ProfileLanguageSettings'
    | 'HostEarningsScreen'
    | 'CertificateListingScreen'
    | 'HelpAndSupportCategoryScreen'
    | 'AccountSettingScreen';
  /** A small green note behind the label. */
  pill?: string;
}

function customerItems(profile?: MenuProfile): MenuItem[] {
  const language: MenuItem = {
    label: 'Language Settings',
    icon: 'Translate',
    onPressScreen: 'ProfileLanguageSettings',
  };
  return [
    { label: 'Wallet', icon: 'Wallet', onPressScreen: 'WalletScreen' },
    { label: 'Transactions', icon: 'Receipt', onPressScreen: 'TransactionsScreen' },
    ...(profile?.enable_language_change ? [language] : []),
  ];
}

function hostItems(profile?: MenuProfile): MenuItem[] {
  const tab = profile?.certification_tab;
  const certifications: MenuItem = {
    label: 'Certifications',
    icon: 'Certificate',
    onPressScreen: 'CertificateListingScreen',
    pill: tab?.badge?.is_visible ? wordsOf(tab.badge.text) : undefined,
  };
  return [
    { label: 'Wallet', icon: 'Wallet', onPressScreen: 'HostEarningsScreen' },
    { label: 'Earnings', icon: 'Receipt', onPressScreen: 'TransactionsScreen' },
    ...(tab?.is_visible ? [certifications] : []),
  ];
}

export const activeTicketsOf = (profile: MenuProfile) => profile.help_and_support?.active_ticket_count ?? 0;

/** Without a profile, which is still on its way, only the rows that everybody has. */
export function menuItemsOf(isHost: boolean, profile?: MenuProfile): MenuItem[] {
  const tickets = profile ? activeTicketsOf(profile) : 0;
  return [
    ...(isHost ? hostItems(profile) : customerItems(profile)),
    {
      label: Strings.HELP_AND_SUPPORT,
      icon: 'Headset',
      onPressScreen: 'HelpAndSupportCategoryScreen',
      pill: tickets > 0 ? `${tickets} Ticket${tickets === 1 ? '' : 's'}` : undefined,
    },
    { label: 'Account Settings', icon: 'UserGear', onPressScreen: 'AccountSettingScreen' },
  ];
}
