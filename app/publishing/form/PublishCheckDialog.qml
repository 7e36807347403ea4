import QtQuick
import Tessellane.Components

// Shows what the check of a pattern has found. Answers true when the user wants to go on with it.
LayerDialog {
    id: dialog

    // Each with its severity, textKey and values.
    required property var issues
    property bool isBlocked: false

    readonly property var looks: ({
        error: {icon: "error_outline", tone: AppColors.danger, label: "validateDialogErrorLabel"},
        warning: {icon: "warning_amber", tone: AppColors.warning, label: "validateDialogWarningLabel"},
        autoFix: {icon: "auto_fix_high", tone: AppColors.success, label: "validateDialogAutoFixLabel"}
    })
    readonly property string worst:
        ["error", "warning", "autoFix"].find(severity => issues.some(issue => issue.severity === severity))

    title: Texts.translate("validateDialogTitle")
    dismissible: !isBlocked
    contentSpacing: 12
    defaultAction: isBlocked ? backButton : goOnButton
    actions: [
        TextButton {
            id: backButton
            text: Texts.translate("validateDialogGoBack")
            onClicked: dialog.closeWith(false)
        },
        FilledButton {
            id: goOnButton
            visible: !dialog.isBlocked
            text: Texts.translate("validateDialogContinue")
            textWeight: 700
            onClicked: dialog.closeWith(true)
        }
    ]

    Row {
        width: parent.width
        spacing: 12

        IconBadge {
            id: badge
            implicitWidth: 40
            implicitHeight: 40
            symbol: dialog.worst === "autoFix" ? "check_circle" : dialog.looks[dialog.worst].icon
            tone: dialog.looks[dialog.worst].tone
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - badge.width - parent.spacing
            text: Texts.translate("validateDialogHasIssues")
            leading: 1.5
            wrapMode: Text.Wrap
        }
    }
    Repeater {
        model: dialog.issues

        Row {
            id: row

            required property var modelData
            readonly property var look: dialog.looks[modelData.severity]

            width: parent?.width ?? 0 // none any more when the dialog goes
            spacing: 10

            Icon { name: row.look.icon; size: 20; color: row.look.tone }
            Column {
                width: parent.width - 30
                spacing: 2

                Label { text: Texts.translate(row.look.label); size: 12; font.weight: 700; color: row.look.tone }
                Label {
                    width: parent.width
                    text: Texts.translate(row.modelData.textKey, row.modelData.values)
                    leading: 1.4
                    wrapMode: Text.Wrap
                }
            }
        }
    }
    Notice {
        width: parent.width
        visible: dialog.isBlocked
        text: Texts.translate("validateDialogBlockedHint")
        message.color: tone
    }
}
