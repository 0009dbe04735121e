import type { SupportHome } from '../useCustomerSupportV2';
import { handleCategoryPress } from './handleCategoryPress';
import { HelpAndSupportMenuItem } from './HelpAndSupportMenuItem';
import { HomeSection } from './HomeSection';

/** All of the home's rows take the first category's colour. */
export const iconColorOf = ({ categoriesSection }: SupportHome) =>
  categoriesSection.data[0]?.icon.color ?? undefined;

export function Categories({ home }: { home: SupportHome }) {
  const { title, data } = home.categoriesSection;
  return (
    <HomeSection title={title}>
      {data.map((category, index) => (
        <HelpAndSupportMenuItem
          key={`${category.id}-${index}`}
          label={category.title}
          description={category.subtitle}
          iconName={category.icon.name}
          iconColor={iconColorOf(home)}
          onPress={() => handleCategoryPress(category.title, home)}
        />
      ))}
    </HomeSection>
  );
}
