import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The layers at the end of the window, over everything else and as high as it.
Layer {
    id: drawer

    required property Drawing drawing

    title: Texts.translate("editorLayers")
    x: windowWidth - width
    width: 300
    height: windowHeight

    background: Rectangle { color: AppColors.cardBackground }
    contentItem: FocusScope {
        focus: true
        Accessible.role: Accessible.Dialog
        Accessible.name: drawer.title

        PanelHeader {
            width: parent.width
            height: 52
            symbol: "layers"
            title: drawer.title
            onClosed: drawer.close()
        }
        Divider { y: 52; width: parent.width }
        LayersPanel {
            anchors { fill: parent; topMargin: 53 }
            drawing: drawer.drawing
        }
    }
}
