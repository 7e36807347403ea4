import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Asks for any size that a canvas can have. Answers with it.
LayerDialog {
    id: dialog

    required property size canvas

    function apply() {
        widthField.check()
        heightField.check()
        if (!widthField.errorText && !heightField.errorText)
            closeWith(Qt.size(Number(widthField.text), Number(heightField.text)))
    }

    title: Texts.translate("textToPixelCustomSize")
    radius: 16
    defaultAction: applyButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        FilledButton {
            id: applyButton
            text: Texts.translate("editorConfirm")
            textWeight: 700
            onClicked: dialog.apply()
        }
    ]

    component SideField: NumberField {
        smallest: NewCanvas.SmallestSide
        largest: NewCanvas.LargestSide
        width: (parent.width - times.width - 2 * parent.spacing) / 2
    }

    Row {
        width: parent.width
        spacing: 12

        SideField {
            id: widthField
            label: Texts.translate("createCanvasWidthLabel")
            text: dialog.canvas.width
            focus: true
        }
        Label {
            id: times
            y: widthField.topInset + (widthField.background.height - height) / 2
            text: "×"
            size: 20
            color: AppColors.textSecondary
        }
        SideField {
            id: heightField
            label: Texts.translate("createCanvasHeightLabel")
            text: dialog.canvas.height
        }
    }
}
