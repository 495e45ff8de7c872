import { PrimaryButton } from '../app/ui/components/Button';

const ignore = () => {};

export default function Buttons() {
  return (
    <>
      <PrimaryButton text="Save" onPress={ignore} />
      <PrimaryButton text="Not now" onPress={ignore} disabled />
    </>
  );
}
