import Tessellane.Components

// An action beside the main one.
ShadowPressButton {}
