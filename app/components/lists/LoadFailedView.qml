import QtQuick
import Tessellane.Components

// Stands where something should be that could not be loaded. It offers to try again or, where that cannot help, the way
// back.
EmptyStateView {
    id: view

    // The key of the text that tells why.
    property string failure
    // Names what could not be loaded, if the place does not.
    property string missing
    // Whether there is more on its page, so that nobody wants to leave that.
    property bool isPart: false

    readonly property bool isFinal: /(NotFound|Gone|NoPermission|Forbidden|UserBlocked)$/.test(failure)
    // What the server refuses to whoever has no account.
    readonly property bool isRefused: failure === "apiUnauthorized"
    // Where the server was not asked yet, to try again then asks to sign in.
    readonly property bool needsAccount: isRefused || failure === "loginPromptMessage"
    readonly property string retryText: Texts.translate(needsAccount ? "loginPromptAction" : "artworkRetry")
    readonly property Item dialog: {
        let around = parent
        while (around && !(around instanceof LayerScope))
            around = around.parent
        return around
    }
    readonly property bool leadsBack: !isPart && (Boolean(dialog) || Router.pages.topId !== 0)

    signal retry()

    icon: needsAccount ? "lock" : failure === "apiNetworkError" ? "wifi_off" : "error_outline"
    tone: needsAccount ? AppColors.accent : AppColors.danger
    title: needsAccount ? Texts.translate("loginPromptMessage")
        : missing && !isFinal ? missing : Texts.translate(failure || "artworkLoadFailed")
    // Not in the server's own words, which may be in any language.
    subtitle: missing && !isFinal && !needsAccount && failure.startsWith("api") ? Texts.translate(failure) : ""
    actionText: !isFinal ? retryText : leadsBack ? Texts.translate("commonBack") : ""
    onAction: {
        if (isRefused)
            Router.push("login", {redirect: Router.location})
        else if (!isFinal)
            retry()
        else if (dialog)
            dialog.popup.close()
        else
            Router.back()
    }
}
