import QtQuick
import Tessellane.Components

// A card of the block kit. What it shows stands in a column.
BlockBox {
    id: card

    default property alias entries: column.data
    property alias spacing: column.spacing
    property real padding: 16

    depth: 4
    implicitWidth: column.implicitWidth + 2 * padding
    implicitHeight: column.height + 2 * padding

    Column {
        id: column
        x: card.padding
        y: card.padding
        width: parent.width - 2 * x
    }
}
