import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// The colours of a palette, each {code, color}.
GridView {
    id: grid

    required property var colors
    property var isChosen: index => false
    readonly property int perLine: Math.max(1, Math.floor(width / 60))

    signal picked(index: int)

    implicitHeight: count > 0 ? Math.ceil(count / perLine) * cellHeight : hint.height
    model: colors
    cellWidth: Math.floor(width / perLine)
    cellHeight: 60
    boundsBehavior: Flickable.StopAtBounds
    interactive: contentHeight > height
    clip: interactive

    T.ScrollBar.vertical: ThinScrollBar {}

    delegate: Item {
        id: place

        required property int index
        required property var modelData

        width: grid.cellWidth
        height: grid.cellHeight

        PaletteChip {
            anchors.centerIn: parent
            color: place.modelData.color
            text: place.modelData.code
            isChosen: grid.isChosen(place.index)
            onClicked: grid.picked(place.index)
        }
    }

    Column {
        id: hint
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, 280)
        visible: grid.count === 0
        padding: 16
        spacing: 8

        Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "palette"; size: 48; color: Theme.outline }
        Label {
            width: parent.width - 32
            text: Texts.translate("editorNoColorsAddInPaletteManager")
            color: Theme.onSurfaceVariant
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}
