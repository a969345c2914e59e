import type { ScreenProps } from '@/kernel/routes';
import { CertificationDetail } from '../components/CertificationDetail';
import { CertificationForm } from '../components/CertificationForm';

/** A shop's certification: to be sent in, to be corrected, or to be read. */
export default function UserAuth({ navigation, route }: ScreenProps<'UserAuth'>) {
  // A browser's address tells no phone numbers: after a reload a new certification begins.
  const opened = route.params.param ?? {};
  return opened.model === 'query' ? (
    <CertificationDetail opened={opened} />
  ) : (
    <CertificationForm navigation={navigation} opened={opened} />
  );
}
