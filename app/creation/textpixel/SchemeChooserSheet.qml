import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Creation

// Lets the user choose one of the designs that the AI has thought up. Answers with its index, or with -1 for others.
BottomSheet {
    id: sheet

    // Each a PromptSuggestion.
    required property var schemes
    property int chosen: 0
    required property size canvas
    required property int cost

    title: Texts.translate("textToPixelChooseTitle")
    subtitle: `${canvas.width} × ${canvas.height} · ${Texts.translate("textToPixelChooseSubtitle")}`
    symbol: "auto_awesome"
    hasCloseButton: true
    isPersonal: true
    maximumShare: 0.85
    defaultAction: use

    Column {
        width: parent.width
        spacing: 10

        Repeater {
            model: sheet.schemes

            SchemeChoiceCard {
                width: parent?.width ?? 0 // none any more when the sheet goes
                selected: index === sheet.chosen
                onClicked: sheet.chosen = index
                onDoubleClicked: sheet.closeWith(index)
            }
        }
    }
    footer: [
        Label {
            Layout.fillWidth: true
            text: Texts.translate("textToPixelConsumeCredits", {count: sheet.cost})
            size: 12
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
        },
        RowLayout {
            spacing: 12

            OutlinedButton {
                implicitHeight: 48
                icon.name: "refresh"
                text: Texts.translate("textToPixelRegenerate")
                onClicked: sheet.closeWith(-1)
            }
            FilledButton {
                id: use
                Layout.fillWidth: true
                implicitHeight: 48
                focus: true
                textSize: 16
                textWeight: 700
                text: Texts.translate("textToPixelUseScheme")
                onClicked: sheet.closeWith(sheet.chosen)
            }
        }
    ]
}
