import QtQuick

// The buttons at the foot of a dialog. Where a line is too short for all of them, the last ones stay together in it and
// the others lie above.
Item {
    id: row

    required property real maximumWidth
    readonly property real spacing: 8
    readonly property var buttons: Array.from(children)
    readonly property var lines: {
        const lines = []
        let room = -1
        for (const button of buttons.filter(button => button.visible).reverse()) {
            if (button.implicitWidth > room) {
                lines.unshift([])
                room = maximumWidth
            }
            lines[0].unshift(button)
            room -= button.implicitWidth + spacing
        }
        return lines
    }

    function widthOf(buttons: var): real {
        return buttons.reduce((sum, button) => sum + button.width + spacing, -spacing)
    }
    function heightOf(buttons: var): real { return Math.max(...buttons.map(button => button.height)) }
    function placeOf(button: var): point {
        let y = 0
        for (const line of lines) {
            const index = line.indexOf(button)
            if (index >= 0)
                return Qt.point(width - widthOf(line.slice(index)), y + (heightOf(line) - button.height) / 2)
            y += heightOf(line) + spacing
        }
        return Qt.point(0, 0)
    }

    visible: buttons.length > 0
    implicitWidth: Math.max(0, ...lines.map(widthOf))
    implicitHeight: lines.reduce((sum, line) => sum + heightOf(line) + spacing, lines.length > 0 ? -spacing : 0)

    Component.onCompleted: {
        for (const button of buttons) {
            button.width = Qt.binding(() => Math.min(button.implicitWidth, row.maximumWidth))
            button.x = Qt.binding(() => row.placeOf(button).x)
            button.y = Qt.binding(() => row.placeOf(button).y)
        }
    }
}
