import Tessellane.Components

// The quiet shadow that cards of lists and panels share.
Shadow {
    color: AppColors.cardShadow
    y: 2
    blur: 6
}
