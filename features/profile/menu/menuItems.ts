import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { wordsOf } from '@/core/utils/values';
import type { IconName } from '@/ui/Icon';
import type { MenuProfile } from './requests';

export type MenuRoute =
  | 'WalletScreen'
  | 'TransactionsScreen'
  | 'ProfileLanguageSettings'
  | 'HostEarningsScreen'
  | 'CertificateListingScreen'
  | 'HelpAndSupportCategoryScreen'
  | 'AccountSettingScreen';

export interface MenuItem {
  label: string;
  icon: IconName;
  onPressScreen: MenuRoute;
  /** A small green note behind the label. */
  pill?: string;
}

interface MenuFacts {
  isHost: boolean;
  activeTicketCount?: number;
  enableLanguageChange?: boolean;
  certificationTab?: MenuProfile['certification_tab'];
}

export const HELP_SCREEN = 'HelpAndSupportCategoryScreen';

function customerItems({ enableLanguageChange }: MenuFacts): MenuItem[] {
  const language: MenuItem = {
    label: 'Language Settings',
    icon: 'Translate',
    onPressScreen: Redirect.PROFILE_LANGUAGE_SETTINGS,
  };
  return [
    { label: 'Wallet', icon: 'Wallet', onPressScreen: Redirect.WALLET_SCREEN },
    { label: 'Transactions', icon: 'Receipt', onPressScreen: Redirect.TRANSACTIONS_SCREEN },
    ...(enableLanguageChange ? [language] : []),
  ];
}

function hostItems({ certificationTab: tab }: MenuFacts): MenuItem[] {
  const certifications: MenuItem = {
    label: 'Certifications',
    icon: 'Certificate',
    onPressScreen: Redirect.CERTIFICATE_LISTING_SCREEN,
    pill: tab?.badge?.is_visible ? wordsOf(tab.badge.text) : undefined,
  };
  return [
    { label: 'Wallet', icon: 'Wallet', onPressScreen: Redirect.HOST_EARNINGS_SCREEN },
    { label: 'Earnings', icon: 'Receipt', onPressScreen: Redirect.TRANSACTIONS_SCREEN },
    ...(tab?.is_visible ? [certifications] : []),
  ];
}

export function menuItemsOf(facts: MenuFacts): MenuItem[] {
  const tickets = facts.activeTicketCount ?? 0;
  return [
    ...(facts.isHost ? hostItems(facts) : customerItems(facts)),
    {
      label: Strings.HELP_AND_SUPPORT,
      icon: 'Headset',
      onPressScreen: HELP_SCREEN,
      pill: tickets > 0 ? `${tickets} Ticket${tickets === 1 ? '' : 's'}` : undefined,
    },
    { label: 'Account Settings', icon: 'UserGear', onPressScreen: Redirect.ACCOUNT_SETTING_SCREEN },
  ];
}
