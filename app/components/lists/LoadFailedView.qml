import Tessellane.Components

// Stands where something should be that could not be loaded, and offers to try again.
EmptyStateView {
    // The key of the text that tells why.
    property string failure

    signal retry()

    icon: failure === "apiNetworkError" ? "wifi_off" : "error_outline"
    tone: AppColors.danger
    title: Texts.translate(failure || "artworkLoadFailed")
    actionText: Texts.translate("artworkRetry")
    onAction: retry()
}
