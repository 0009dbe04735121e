import { useState } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { MenuComponent } from '../../moderation/menu/MenuComponent';
import { optionsAbout } from '../../moderation/menu/menuOptions';
import {
  OptionsSelectorBottomSheet,
  type ComplaintType,
} from '../../moderation/report/OptionsSelectorBottomSheet';
import { useBlockFeatureEnabled, useReportFeatureEnabled } from '../../moderation/switches';
import { useUnblock } from '../../moderation/useUnblock';
import type { SessionHistoryItem } from '../sessionRows';
import { logBlockTap, logMenuOpened, logReportTap, logUnblockTap } from './events';

interface CallerMenuProps {
  row: SessionHistoryItem;
  /** Without it, no chat is offered. */
  onChat?: () => void;
}

export function CallerMenu({ row, onChat }: CallerMenuProps) {
  const mayReport = useReportFeatureEnabled();
  const mayBlock = useBlockFeatureEnabled();
  const [unblock] = useUnblock();
  const [complaintType, setComplaintType] = useState<ComplaintType | null>(null);

  function handleReport() {
    logReportTap(row);
    setComplaintType('report');
  }

  function handleBlock() {
    setComplaintType('block');
    logBlockTap(row);
  }

  function handleUnblock() {
    logUnblockTap(row);
    void unblock(row.customer?.user_id, row.customer?.name);
  }

  const options = optionsAbout(row.customer?.is_blocked, {
    chat: onChat,
    report: mayReport ? handleReport : undefined,
    block: mayBlock ? handleBlock : undefined,
    unblock: handleUnblock,
  });

  return (
    <>
      <MenuComponent
        menuOptions={options}
        useFilledTrigger={false}
        onVisibilityChange={(isOpen) => isOpen && logMenuOpened(row)}
      />
      {complaintType && (
        <OptionsSelectorBottomSheet
          selectedItem={row}
          selectedType={complaintType}
          entityType="booking"
          source={AnalyticsConstants.CONNECTED_PAST_CALLS_SCREEN}
          hideModal={() => setComplaintType(null)}
        />
      )}
    </>
  );
}
