import { BarLogo, BrandedEntrance } from './BrandedEntrance';
import { LoginBody } from './LoginBody';

/** The sign-in of a business's own app. */
export default function LoginScreenQRVA() {
  return (
    <BrandedEntrance>
      <LoginBody title={<BarLogo />} />
    </BrandedEntrance>
  );
}
