import { Switch as BrowserSwitch, type SwitchProps } from 'react-native';

/** Known to the browser's switch alone. */
const THUMB = { thumbColor: '#FFFFFF', activeThumbColor: '#FFFFFF' };
const OFF = '#7C8E97';

/** The browser's switch has a thumb in a colour of its own, and no ground while it is off. */
export const Switch = ({ trackColor, style, ...rest }: SwitchProps) => (
  <BrowserSwitch
    {...rest}
    {...THUMB}
    trackColor={{ false: OFF, ...trackColor }}
    style={[{ height: 26, opacity: rest.disabled ? 0.5 : 1 }, style]}
  />
);
