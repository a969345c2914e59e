export {
  Circle,
  G,
  Line,
  LinearGradient,
  Path,
  Polyline,
  Stop,
  Svg,
  SvgXml,
  Text as SvgText,
} from 'react-native-svg';
