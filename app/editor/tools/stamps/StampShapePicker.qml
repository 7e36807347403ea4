import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Answers with the id of a stamp shape.
LayerDialog {
    id: picker

    property string shape: Tools.stampShape

    preferredWidth: 320
    contentSpacing: 12
    title: Texts.translate("editorSelectPattern")
    defaultAction: confirmButton
    actions: [
        StampShapePicture { // seen wherever the shapes are scrolled to
            implicitWidth: 40
            implicitHeight: 40
            shape: picker.shape
            cells: 20
            Accessible.role: Accessible.Graphic
            Accessible.name: Texts.translate("editorPatternPreview")
        },
        TextButton {
            text: Texts.translate("cancel")
            onClicked: picker.close()
        },
        TextButton {
            id: confirmButton
            text: Texts.translate("confirm")
            textWeight: 700
            onClicked: picker.closeWith(picker.shape)
        }
    ]

    Label { text: Texts.translate("editorPattern"); size: 12; color: Theme.onSurfaceVariant }
    Grid {
        id: grid

        readonly property real tileWidth: (width - 3 * spacing) / 4

        width: parent.width
        columns: 4
        spacing: 8

        Repeater {
            model: StampShapes.ids

            ChoiceRow {
                id: tile

                required property string modelData
                readonly property bool isChosen: modelData === picker.shape

                width: grid.tileWidth
                height: width / 1.3
                padding: 2
                radius: 8
                fill: isChosen ? Theme.primaryContainer : Theme.surfaceContainer
                text: Texts.translate(StampShapes.labelKeyOf(modelData))
                Accessible.checkable: true
                Accessible.checked: isChosen
                onClicked: picker.shape = modelData

                contentItem: Label {
                    text: tile.text
                    size: 11
                    font.weight: tile.isChosen ? 700 : 400
                    color: Theme.onSurface
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                }
                Rectangle {
                    anchors.fill: parent
                    radius: tile.radius
                    color: "transparent"
                    border { width: 2; color: tile.isChosen ? Theme.primary : "transparent" }
                }
            }
        }
    }
}
