import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Answers with the id of a stamp shape.
LayerDialog {
    id: picker

    required property Drawing drawing
    property string shape: Tools.stampShape

    preferredWidth: 320
    contentSpacing: 12
    title: Texts.translate("editorSelectPattern")
    defaultAction: confirmButton
    actions: [
        Row { // seen wherever the shapes are scrolled to
            spacing: 8

            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: Texts.translate("editorPatternPreview")
                size: 12
                color: AppColors.textSecondary
            }
            StampShapePicture {
                implicitWidth: 40
                implicitHeight: 40
                shape: picker.shape
                cells: 18
            }
        },
        TextButton {
            text: Texts.translate("cancel")
            onClicked: picker.close()
        },
        FilledButton {
            id: confirmButton
            text: Texts.translate("confirm")
            textWeight: 700
            onClicked: picker.closeWith(picker.shape)
        }
    ]

    OptionCard {
        width: parent.width
        icon.name: "collections"
        text: Texts.translate("motifAtlasTitle")
        description: Texts.translate("motifAtlasSubtitle")
        onClicked: {
            picker.close()
            ToolList.placeMotif(picker.drawing)
        }
    }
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
                height: 68
                padding: 4
                radius: 8
                fill: isChosen ? AppColors.accentSoft : AppColors.panelBackground
                text: Texts.translate(StampShapes.labelKeyOf(modelData))
                Accessible.checkable: true
                Accessible.checked: isChosen
                onClicked: picker.shape = modelData

                contentItem: Item {
                    PictureView {
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: 6
                        width: 36
                        height: 36
                        smooth: false
                        image: StampShapes.pictureOf(tile.modelData, 18, AppColors.textPrimary)
                    }
                    Label {
                        anchors.bottom: parent.bottom
                        width: parent.width
                        text: tile.text
                        size: 11
                        font.weight: tile.isChosen ? 700 : 400
                        horizontalAlignment: Text.AlignHCenter
                        elide: Text.ElideRight
                        shrinks: true
                    }
                }
                Rectangle {
                    anchors.fill: parent
                    radius: tile.radius
                    color: "transparent"
                    border { width: 2; color: tile.isChosen ? AppColors.accent : "transparent" }
                }
            }
        }
    }
}
