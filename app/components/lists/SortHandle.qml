import QtQuick
import Tessellane.Components

// What a row of a SortableList, or a photo of a PhotoGrid, is dragged by. The arrow keys move it too, Home and End as far
// as it goes.
BareButton {
    id: handle

    // What it moves: it has an index and a view.
    required property Item row
    readonly property Item view: row.view
    property int columns: 1

    function placeFor(key: int): int {
        switch (key) {
        case Qt.Key_Up: return row.index - columns
        case Qt.Key_Down: return row.index + columns
        case Qt.Key_Left: return columns > 1 ? row.index - 1 : -1
        case Qt.Key_Right: return columns > 1 ? row.index + 1 : -1
        case Qt.Key_Home: return 0
        case Qt.Key_End: return view.count - 1
        }
        return -1
    }

    text: Texts.translate("editorDragToReorder")
    hoverEnabled: true
    Keys.onPressed: event => {
        const place = placeFor(event.key)
        event.accepted = [Qt.Key_Up, Qt.Key_Down, Qt.Key_Home, Qt.Key_End].includes(event.key) || place >= 0
        if (place < 0 || place >= view.count || place === row.index)
            return
        view.moveByKey(row.index, place)
        forceActiveFocus(Qt.TabFocusReason) // a list gives the keyboard to the whole row
    }

    contentItem: Icon { name: "drag_indicator"; size: 20; color: AppColors.textSecondary }

    DragArea { row: handle.row; onClicked: if (isClick) handle.clicked() }
}
