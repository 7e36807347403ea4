import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Promotion

// What to post about a work, to be copied.
Surface {
    id: post

    required property PromotionKit kit
    readonly property bool isAwaited: kit.isWriting && !kit.hasCopy

    function copy(text: string) {
        Clipboard.copy(text)
        Layers.showToast(Texts.translate("promoKitCopiedToast"))
    }

    implicitHeight: column.height + 24
    radius: 16
    color: AppColors.panelBackground
    borderWidth: 1
    borderColor: AppColors.border

    component Part: RowLayout {
        property alias text: label.text
        property alias weight: label.font.weight
        property alias color: label.color
        property alias copyText: copyButton.text

        width: parent.width
        visible: !post.isAwaited
        spacing: 4

        SelectableLabel { id: label; Layout.fillWidth: true }
        IconButton {
            id: copyButton
            Layout.alignment: Qt.AlignTop
            icon.name: "content_copy"
            iconSize: 18
            onClicked: post.copy(label.text)
        }
    }

    component HeadButton: TextButton {
        implicitHeight: 32
        horizontalPadding: 8
        leftPadding: 8
        textSize: 13
    }

    Column {
        id: column
        x: 12
        y: 12
        width: parent.width - 24
        spacing: 8

        Grid {
            readonly property real gap: width - heading.width - buttons.width

            width: parent.width
            columns: gap >= 8 ? 2 : 1
            columnSpacing: gap
            verticalItemAlignment: Grid.AlignVCenter

            Row {
                id: heading
                spacing: 8

                Icon { name: "auto_awesome"; size: 20 }
                Label { text: Texts.translate("promoKitAiCopyTitle"); size: 15; font.weight: 700 }
            }
            Row {
                id: buttons
                visible: !post.isAwaited

                HeadButton {
                    visible: post.kit.isForAi
                    icon.name: "refresh"
                    loading: post.kit.isWriting
                    text: Texts.translate("promoKitRegenerateCopy")
                    onClicked: post.kit.rewrite()
                }
                HeadButton {
                    icon.name: "content_copy"
                    text: Texts.translate("promoKitCopyAllText")
                    onClicked: post.copy([post.kit.copy.title, post.kit.copy.body, post.kit.copy.tags].join("\n\n"))
                }
            }
        }
        Row {
            visible: post.isAwaited
            spacing: 12

            ProgressRing { size: 20 }
            Label { text: Texts.translate("promoKitWriting"); color: AppColors.textSecondary }
        }
        Part {
            text: post.kit.copy.title
            weight: 700
            copyText: Texts.translate("promoKitCopyTitle")
        }
        Part {
            text: post.kit.copy.body
            copyText: Texts.translate("promoKitCopyBody")
        }
        Part {
            text: post.kit.copy.tags
            weight: 700
            color: AppColors.accentStrong
            copyText: Texts.translate("promoKitCopyTags")
        }
    }
}
