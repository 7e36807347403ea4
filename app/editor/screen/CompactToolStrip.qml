import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The tool in hand, its colour and the size of the pen, each with the way to all others.
PanelCard {
    id: strip

    signal toolWanted()
    signal colorWanted()
    signal penSizeWanted()

    implicitWidth: row.width + 16
    implicitHeight: 52

    Row {
        id: row
        anchors.centerIn: parent
        spacing: 6

        PanelButton {
            icon.name: ToolList.iconOf(Tools.settings.tool)
            text: Texts.translate("shortcutGroupTools")
            iconSize: 18
            fillColor: AppColors.panelBackground
            onClicked: strip.toolWanted()
        }
        PanelButton {
            text: Texts.translate("editorColorGroup")
            fillColor: Tools.color
            frameColor: "white"
            onClicked: strip.colorWanted()
        }
        PanelButton {
            text: Texts.translate("toolOptBrushPen")
            fillColor: AppColors.panelBackground
            onClicked: strip.penSizeWanted()

            Label {
                anchors.centerIn: parent
                text: Tools.settings.penSize
                size: 12
                font.weight: 700
            }
        }
    }
}
