import Tessellane.Components

// Stands where something should be that could not be loaded, and offers to try again.
EmptyStateView {
    signal retry()

    icon: "wifi_off"
    tone: AppColors.danger
    title: Texts.translate("artworkLoadFailed")
    actionText: Texts.translate("artworkRetry")
    onAction: retry()
}
