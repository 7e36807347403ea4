import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// Answers with how far colours may differ, from 0 to 255.
BottomSheet {
    id: sheet

    function confirm() {
        if (field.check())
            closeWith(Number(field.text))
    }

    scheme: WorkspaceColors
    title: Texts.translate("toolOptSimilarColorTolerance")

    Column {
        width: parent.width
        spacing: 16

        ChoiceChips {
            width: parent.width
            scheme: sheet.scheme
            options: [0, 8, 16, 24, 32, 48, 64, 96, 128, 160, 192, 224, 255].map(value => ({value, label: value}))
            current: Tools.settings.selectColorTolerance
            onChosen: tolerance => sheet.closeWith(tolerance)
        }
        Row {
            width: parent.width
            spacing: 12

            NumberField {
                id: field
                scheme: sheet.scheme
                smallest: 0
                largest: 255
                width: parent.width - button.width - 12
                label: Texts.translate("toolOptToleranceCustom")
                text: Tools.settings.selectColorTolerance
                onAccepted: sheet.confirm()
            }
            FilledButton {
                id: button
                scheme: sheet.scheme
                color: WorkspaceColors.confirm
                y: field.topInset + (field.background.height - height) / 2
                text: Texts.translate("editorApply")
                onClicked: sheet.confirm()
            }
        }
    }
}
