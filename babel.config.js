module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // The bundler asks the preset for the compiler, Jest does not. Screens count on it: it keeps
    // their callbacks the same from one drawing to the next.
    overrides: isTest
      ? [{ exclude: /node_modules/, plugins: [['babel-plugin-react-compiler', { target: '19' }]] }]
      : [],
  };
};
