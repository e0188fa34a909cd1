import { baseStyles, SharedConfig } from '../theme';

/** A page in the brand's colour with a white card on it, rounded at the top. */
export const curvedCard = {
  get container() {
    return { flex: 1, backgroundColor: SharedConfig.Colors.primaryColor };
  },
  curvedContainer: {
    backgroundColor: baseStyles.white,
    borderTopLeftRadius: baseStyles.borderRadius8,
    borderTopRightRadius: baseStyles.borderRadius8,
  },
};
