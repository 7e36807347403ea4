import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Publishing

// A work in a list that its owner sorts, with controls before or behind it.
SortableRow {
    id: row

    required property var modelData
    readonly property var artwork: modelData
    property alias leading: start.data
    property alias trailing: end.data

    text: line.title
    horizontalPadding: 8
    verticalPadding: 8
    Accessible.description: line.spokenDetails

    contentItem: RowLayout {
        spacing: 12

        Row { id: start; visible: children.length > 0 }
        ArtworkLine { id: line; artwork: row.artwork }
        Row { id: end; visible: children.length > 0 }
        SortHandle {
            focusPolicy: activeFocus ? Qt.StrongFocus : row.idleFocusPolicy
            row: row
        }
    }

    Card {
        anchors { fill: parent; topMargin: 3; bottomMargin: 3 }
        z: -1
        radius: 14
        borderColor: row.isDragged || row.hovered ? AppColors.accent : AppColors.border
    }
}
