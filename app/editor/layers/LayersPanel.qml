import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The layers of a drawing, the lowest first, with how strongly the active one shows, and a button for a new one.
Item {
    id: panel

    required property Drawing drawing
    // Else the controls lie above the list.
    property bool buttonBelowList: false

    implicitHeight: list.implicitHeight + controls.height + (buttonBelowList ? 15 : 21)

    LayerRows {
        id: list
        y: panel.buttonBelowList ? 0 : controls.height + 21
        width: parent.width
        height: panel.buttonBelowList ? Math.min(implicitHeight, parent.height - controls.height - 15) : parent.height - y
        bottomMargin: panel.buttonBelowList ? 4 : 12
        drawing: panel.drawing
    }
    Divider {
        y: panel.buttonBelowList ? list.height : controls.height + 20
        width: parent.width
    }
    Column {
        id: controls
        x: panel.buttonBelowList ? 8 : 12
        y: panel.buttonBelowList ? list.height + 7 : 12
        width: parent.width - 2 * x
        spacing: 4

        LabelledButton {
            width: parent.width
            implicitHeight: 36
            containmentMask: null // the list begins right beside it
            radius: 8
            fillColor: AppColors.accentSoft
            textSize: 13
            icon.name: "add"
            text: Texts.translate("editorNewLayer")
            onClicked: {
                panel.drawing.addEmptyLayer(LayerNames.next(panel.drawing))
                list.positionViewAtEnd()
            }
        }
        LayerOpacity {
            width: parent.width
            drawing: panel.drawing
            opacityNow: list.activeOpacity
        }
    }
}
