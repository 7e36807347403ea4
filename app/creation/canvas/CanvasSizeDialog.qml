import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Asks for any size that a canvas can have. Answers with it.
InputDialog {
    id: dialog

    required property size canvas

    title: Texts.translate("textToPixelCustomSize")
    confirmText: Texts.translate("editorConfirm")
    onConfirmed: {
        const hasWidth = widthField.check()
        if (heightField.check() && hasWidth)
            closeWith(Qt.size(Number(widthField.text), Number(heightField.text)))
    }

    component SideField: NumberField {
        smallest: NewCanvas.SmallestSide
        largest: NewCanvas.LargestSide
        trailing: UnitLabel { text: "px" }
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
