import QtQuick

// The buttons at the foot of a dialog, one below the other where a line is too short for them.
Grid {
    id: row

    required property real maximumWidth
    readonly property var buttons: Array.from(children)
    readonly property real lineWidth: buttons.reduce(
        (sum, button) => button.visible ? sum + 8 + button.implicitWidth : sum, -8)

    visible: buttons.length > 0
    columns: lineWidth > maximumWidth ? 1 : Math.max(1, buttons.length)
    spacing: 8
    horizontalItemAlignment: Grid.AlignRight

    Component.onCompleted: {
        for (const button of buttons)
            button.width = Qt.binding(() => Math.min(button.implicitWidth, row.maximumWidth))
    }
}
