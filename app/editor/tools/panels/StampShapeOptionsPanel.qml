import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    Item {
        implicitWidth: 22
        implicitHeight: 26

        StampShapePicture {
            anchors.centerIn: parent
            width: 22
            height: 22
            shape: Tools.stampShape
            cells: 16
        }
    }
    OptionLabel { maximumWidth: 120; text: Texts.translate(StampShapes.labelKeyOf(Tools.stampShape)) }
    OptionGroupDivider {}
    OptionLabel { font.italic: true; text: Texts.translate("toolOptShapeHint") }
    OptionGroupDivider {}
    OptionChip {
        icon.name: "collections"
        text: Texts.translate("motifAtlasTitle")
        onClicked: ToolList.placeMotif(panel.drawing)
    }
    CurrentColorButton { drawing: panel.drawing }
}
