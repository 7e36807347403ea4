import Tessellane.Components

// What lies on a page: a list entry, a group of settings, a message.
Surface {
    radius: 16
    color: AppColors.cardBackground
    borderWidth: 1
    borderColor: AppColors.border
    shadows: CardShadow {}
}
