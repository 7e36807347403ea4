import QtQuick
import Tessellane.Components

// The frame of a section: a card, or nothing where it lies in one column with the others.
Item {
    id: section

    property bool embedded: false
    property alias spacing: column.spacing
    default property alias content: column.data
    readonly property real margin: embedded ? 0 : 16

    implicitHeight: column.height + 2 * margin

    Loader {
        anchors.fill: parent
        active: !section.embedded
        sourceComponent: Card {}
    }
    Column {
        id: column
        Ground.isPaper: section.embedded && section.Ground.onPaper
        x: section.margin
        y: section.margin
        width: parent.width - 2 * x
        spacing: 12
    }
}
