import Tessellane.Components

// What lies on a page: a list entry, a group of settings, a message.
Surface {
    Ground.isPaper: false
    radius: 16
    color: Ground.onPaper ? AppColors.noteBackground : AppColors.cardBackground
    borderWidth: 1
    borderColor: AppColors.border
    shadows: CardShadow {}
}
