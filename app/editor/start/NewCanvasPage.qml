import QtQuick
import Tessellane.Beads
import Tessellane.Components
import Tessellane.Editor

// Asks for the size and the name of a new canvas.
Page {
    id: page

    readonly property size usual: CanvasCreator.usualSize()

    function create() {
        widthField.errorText = CanvasCreator.problemWithSide(widthField.text)
        heightField.errorText = CanvasCreator.problemWithSide(heightField.text)
        if (!widthField.errorText && !heightField.errorText)
            CanvasCreator.create(nameField.text, Qt.size(Number(widthField.text), Number(heightField.text)))
    }

    title: Texts.translate("createCanvasTitle")

    component SideField: TextInputField {
        width: (sides.width - times.width - 2 * sides.spacing) / 2
        inputMethodHints: Qt.ImhDigitsOnly
        lengthLimit: 4
        selectsOnFocus: true
        filter: text => text.replace(/\D/g, "")
        onTextChanged: errorText = ""
        onAccepted: page.create()
    }

    ScrollingColumn {
        anchors { top: parent.top; bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        width: Math.min(parent.width, 480)
        margin: 24
        spacing: 20

        Item { width: 1; height: 4 }
        Label {
            width: parent.width
            text: Texts.translate("createCanvasSubtitle")
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Row {
            id: sides
            width: parent.width
            spacing: 12

            SideField {
                id: widthField
                label: Texts.translate("createCanvasWidthLabel")
                text: page.usual.width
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
                text: page.usual.height
            }
        }
        Flow {
            width: parent.width
            spacing: 8

            Repeater {
                model: [26, 29, 40, 52, 104] // the pegboards that one can buy

                SetChip {
                    required property int modelData

                    text: modelData + " × " + modelData
                    selected: widthField.text === String(modelData) && heightField.text === String(modelData)
                    onClicked: widthField.text = heightField.text = modelData
                }
            }
        }
        TextInputField {
            id: nameField
            width: parent.width
            label: Texts.translate("createCanvasNameLabel")
            placeholderText: Texts.translate("createCanvasNameHint")
            lengthLimit: 40
            onAccepted: page.create()
        }
        FilledButton {
            width: parent.width
            height: 48
            textSize: 15
            textWeight: 700
            text: Texts.translate("createCanvasTitle")
            icon.name: "add"
            onClicked: page.create()
        }
        Item { width: 1; height: 8 }
    }
}
