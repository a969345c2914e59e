import { Pressable, Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { useOffersWriteOff } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';

/** A link in the header of the papers, for users who want to delete their account instead. */
export function WriteOffLink() {
  if (!useOffersWriteOff()) return null;
  return (
    <Pressable
      accessibilityRole="link"
      hitSlop={8}
      onPress={() => NavigationService.navigate('WriteOff')}
    >
      <Text style={styles.link}>注销账户</Text>
    </Pressable>
  );
}

const styles = createStyle({
  link: { fontSize: 14, color: '$primaryColor' },
});
