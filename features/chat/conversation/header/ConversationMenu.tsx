import { useState } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { MenuComponent } from '../../../moderation/menu/MenuComponent';
import { optionsAbout } from '../../../moderation/menu/menuOptions';
import {
  OptionsSelectorBottomSheet,
  type ComplaintType,
} from '../../../moderation/report/OptionsSelectorBottomSheet';
import { useBlockFeatureEnabled } from '../../../moderation/switches';
import { useUnblock } from '../../../moderation/useUnblock';
import { logComplaintTap, logMenuOpened, logUnblockTap, type Scene } from '../events';

interface ConversationMenuProps {
  scene: Scene;
  title: string;
  blockStatus: number;
  /** Our server's id of the conversation. */
  entityId: number | string | undefined;
}

/** Report, Block and Unblock. */
export function ConversationMenu({ scene, title, blockStatus, entityId }: ConversationMenuProps) {
  const isBlockEnabled = useBlockFeatureEnabled();
  const [unblock] = useUnblock();
  const [selectedType, setSelectedType] = useState<ComplaintType>();
  const { peer, channelId } = scene;

  function complain(type: ComplaintType) {
    setSelectedType(type);
    logComplaintTap(scene, type);
  }

  function handleUnblock() {
    logUnblockTap(scene);
    void unblock(Number(peer?.id), title);
  }

  const menuOptions = optionsAbout(blockStatus, {
    report: () => complain('report'),
    block: isBlockEnabled ? () => complain('block') : undefined,
    unblock: handleUnblock,
  });

  return (
    <>
      <MenuComponent
        menuOptions={menuOptions}
        disabled={!peer}
        onVisibilityChange={(visible) => visible && logMenuOpened()}
      />
      {selectedType && (
        <OptionsSelectorBottomSheet
          selectedItem={{ userId: peer?.id, entityId }}
          selectedType={selectedType}
          entityType="chat"
          source={AnalyticsConstants.CHAT_SCREEN}
          channelId={channelId}
          hideModal={() => setSelectedType(undefined)}
        />
      )}
    </>
  );
}
