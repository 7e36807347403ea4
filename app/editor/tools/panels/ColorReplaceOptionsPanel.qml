import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    symbol: "palette"

    OptionLabel { text: Texts.translate("colorReplaceHint") }
    Item {
        implicitWidth: count.width + 16
        implicitHeight: 32

        Rectangle {
            anchors.centerIn: parent
            width: parent.width
            height: 24
            radius: 12
            color: Qt.alpha(AppColors.accent, 0.2)
        }
        OptionLabel {
            id: count
            anchors.centerIn: parent
            text: panel.drawing.colors.length + " " + Texts.translate("colorReplaceColors")
            font.weight: 700
            color: AppColors.textPrimary
        }
    }
    OptionChip {
        icon.name: "find_replace"
        text: Texts.translate("toolColorReplace")
        onClicked: ColorTools.replaceColors(panel.drawing)
    }
}
