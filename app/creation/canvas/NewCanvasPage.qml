import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Where a pattern begins: with an empty canvas, or in one of the other ways.
Page {
    id: page

    property alias folder: newCanvas.folder
    readonly property real margin: Math.max(width < 720 ? 16 : 32, (width - 640) / 2)

    title: Texts.translate("createCanvasTitle")

    NewCanvas { id: newCanvas }

    ScrollingColumn {
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: foot.top }
        margin: page.margin
        spacing: 16

        Item {
            width: parent.width
            height: 72

            Label {
                anchors { left: parent.left; right: cat.left; bottom: parent.bottom; rightMargin: 12 }
                text: Texts.translate("createCanvasSubtitle")
                size: 15
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            // It looks over the card, which hides the rest of it.
            Image {
                id: cat
                x: parent.width - width - 22
                width: 100
                source: "qrc:/assets/images/cat_peek.webp"
                fillMode: Image.PreserveAspectFit
                mipmap: true
            }
        }
        CanvasSummary {
            width: parent.width
            canvas: newCanvas.size
            colors: newCanvas.colors
        }
        SectionHeading {
            width: parent.width
            symbol: "tune"
            text: Texts.translate("createCanvasBasicInfo")
        }
        Card {
            width: parent.width
            height: form.height + 32

            Column {
                id: form
                x: 16
                y: 16
                width: parent.width - 32
                spacing: 14

                FormRow {
                    width: parent.width
                    symbol: "edit"
                    text: Texts.translate("createCanvasNameLabel")

                    TextInputField {
                        id: nameField
                        width: parent.width
                        padding: 10
                        placeholderText: Texts.translate("createCanvasNameHint")
                        lengthLimit: 40
                        onAccepted: newCanvas.create(text)
                    }
                }
                Divider { width: parent.width }
                FormRow {
                    width: parent.width
                    symbol: "crop"
                    text: Texts.translate("canvasSize")

                    CanvasSizeRow {
                        width: parent.width
                        canvas: newCanvas.size
                        onChosen: canvas => newCanvas.size = canvas
                    }
                }
                Divider { width: parent.width }
                FormRow {
                    width: parent.width
                    symbol: "palette"
                    text: Texts.translate("createCanvasColorSystem")

                    ChoiceChip {
                        width: Math.min(implicitWidth, parent.width)
                        text: newCanvas.colorSystem
                        icon.name: "expand_more"
                        loading: newCanvas.choosingColors.running
                        onClicked: newCanvas.chooseColorSystem()
                    }
                }
            }
        }
        SectionHeading {
            width: parent.width
            symbol: "bolt"
            text: Texts.translate("createCanvasQuickStartTitle")
        }
        QuickStartPanel { width: parent.width }
        Item { width: 1; height: 8 }
    }

    Item {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 76

        Divider { width: parent.width }
        FilledButton {
            x: page.margin
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - 2 * x
            implicitHeight: 52
            focus: true
            textSize: 16
            textWeight: 700
            icon.name: "auto_awesome"
            text: Texts.translate("createCanvasTitle")
            onClicked: newCanvas.create(nameField.text)
        }
    }
}
