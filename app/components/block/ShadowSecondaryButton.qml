import Tessellane.Components

// The way out beside a ShadowPrimaryButton, or a smaller action.
ShadowPressButton {
    captionSize: 13
    captionFont.letterSpacing: 0.6
}
