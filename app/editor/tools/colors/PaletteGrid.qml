import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The colours of a palette, each {code, color}.
SwatchGrid {
    id: grid

    required property var colors
    property var isChosen: index => false

    signal picked(index: int)

    implicitHeight: count > 0 ? Math.ceil(count / perLine) * cellHeight : hint.height
    model: colors
    cellWidth: Math.floor(width / Math.max(1, Math.floor(width / 60)))
    cellHeight: 60
    interactive: contentHeight > height

    delegate: PaletteChip {
        required property var modelData

        width: grid.cellWidth
        height: grid.cellHeight
        horizontalPadding: (grid.cellWidth - 52) / 2
        verticalPadding: 4
        color: modelData.color
        text: modelData.code
        isChosen: grid.isChosen(index)
        onClicked: grid.picked(index)
    }

    Column {
        id: hint
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, 280)
        visible: grid.count === 0
        padding: 16
        spacing: 8

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: "palette"
            size: 48
            color: AppColors.textSecondary
        }
        Label {
            width: parent.width - 32
            text: Texts.translate("editorNoColorsAddInPaletteManager")
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
