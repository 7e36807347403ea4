import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Offers the sizes of pegboards and of common picture shapes. Answers with a size.
BottomSheet {
    id: sheet

    required property size canvas

    readonly property var groups: [
        {title: Texts.translate("createCanvasBeadSinglePlate"),
            sizes: [[26, 26], [29, 29], [40, 40], [52, 52], [58, 58]]},
        {title: Texts.translate("createCanvasBeadMultiPlate"),
            sizes: [[52, 104], [104, 52], [104, 104], [104, 156], [156, 104], [156, 156], [208, 208]]},
        {ratio: "1:1", sizes: [[16, 16], [32, 32], [64, 64], [128, 128], [256, 256], [512, 512]]},
        {ratio: "16:9", sizes: [[16, 9], [32, 18], [64, 36], [128, 72], [256, 144], [512, 288]]},
        {ratio: "4:3", sizes: [[16, 12], [32, 24], [64, 48], [128, 96], [256, 192], [512, 384]]},
        {ratio: "3:2", sizes: [[24, 16], [48, 32], [96, 64], [192, 128], [384, 256], [512, 341]]},
        {ratio: "9:16", sizes: [[9, 16], [18, 32], [36, 64], [72, 128], [144, 256], [288, 512]]}
    ]

    title: Texts.translate("createCanvasQuickSelectSize")
    hasCloseButton: true

    header: TonalButton {
        Layout.fillWidth: true
        icon.name: "crop"
        text: Texts.translate("textToPixelCustomSize")
        onClicked: Layers.open("Tessellane.Creation/CanvasSizeDialog", {canvas: sheet.canvas},
                               size => { if (size) sheet.closeWith(size) })
    }

    Repeater {
        model: sheet.groups

        Column {
            id: group

            required property var modelData

            width: parent?.width ?? 0 // none any more when the program ends
            bottomPadding: 16
            spacing: 8

            Label {
                width: parent.width
                text: group.modelData.title
                      ?? Texts.translate("createCanvasRatio", {ratio: group.modelData.ratio})
                font.weight: 700
                wrapMode: Text.Wrap
            }
            Flow {
                width: parent.width
                spacing: 8

                Repeater {
                    model: group.modelData.sizes

                    ChoiceChip {
                        required property var modelData
                        readonly property size canvas: Qt.size(modelData[0], modelData[1])

                        text: modelData.join("×")
                        selected: canvas === sheet.canvas
                        tick: ChoiceChip.Beside
                        onClicked: sheet.closeWith(canvas)
                    }
                }
            }
        }
    }
}
