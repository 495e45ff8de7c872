import { colors } from '../../theme/colors';
import { ListDivider } from '../list/ListParts';

export const ThickDivider = () => <ListDivider lineHeight={2} color={colors.grayAluminium} />;
