import { BlockedStatus } from '@/constants/enums';
import { listOf } from '@/core/utils/values';
import { MenuComponent } from '../../moderation/menu/MenuComponent';
import { blockOption, chatOption, reportOption, unblockOption } from '../../moderation/menu/menuOptions';
import { useBlockFeatureEnabled } from '../../moderation/switches';
import { useUnblock } from '../../moderation/useUnblock';
import type { SessionHistoryItem } from '../sessionRows';
import { logMenuOpened, logUnblocked } from './events';
import { isBlocked, showsChatOption } from './rowRules';
import type { RowActions } from './useRowActions';

interface RowMenuProps {
  item: SessionHistoryItem;
  isChatEnabled: boolean;
  actions: RowActions;
}

export function RowMenu({ item, isChatEnabled, actions }: RowMenuProps) {
  const mayBlock = useBlockFeatureEnabled();
  const [unblock] = useUnblock({ onUnblocked: () => logUnblocked(item) });
  const { expert } = item;

  const options = isBlocked(item)
    ? [unblockOption(() => void unblock(expert?.stream_id, expert?.name))]
    : listOf([
        expert && showsChatOption(expert, isChatEnabled) ? chatOption(() => actions.chat(expert, 0)) : null,
        reportOption(() => actions.report(item)),
        mayBlock ? blockOption(() => actions.block(item)) : null,
      ]);

  return (
    <MenuComponent
      menuOptions={options}
      useFilledTrigger={false}
      disabled={item.is_blocked === BlockedStatus.BLOCKED_BY_OTHERS}
      onVisibilityChange={(isOpen) => isOpen && logMenuOpened(item)}
    />
  );
}
