import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A short explanation below its parent, or above where there is no room: `Hint { text: …; shown: button.hovered }`.
Loader {
    id: hint

    property string text
    // A shortcut that does the same.
    property string shortcut
    property bool shown: false
    property int delay: 400
    property int timeout: -1
    // Stands at the right of this instead, as of a bar with more buttons.
    property Item beside

    // Whoever pressed the button knows what it does, and looks at what it brings.
    property bool isDone: false

    anchors.fill: parent
    active: shown && !isDone && visible && text !== "" && Window.window
    onShownChanged: isDone = false

    Connections {
        target: hint.parent
        ignoreUnknownSignals: true
        function onPressed() { hint.isDone = true }
    }

    sourceComponent: Item {
        id: place

        Timer {
            running: true
            interval: hint.delay
            onTriggered: if (place.Window.window) bubble.open() // the button may be gone by now
        }

        T.ToolTip {
            id: bubble
            objectName: "hint"

            x: (place.width - width) / 2
            margins: 8
            horizontalPadding: 8
            verticalPadding: 4
            implicitWidth: Math.min(implicitContentWidth + leftPadding + rightPadding, 320)
            implicitHeight: implicitContentHeight + topPadding + bottomPadding
            closePolicy: T.Popup.CloseOnPressOutside
            timeout: hint.timeout
            text: {
                const keys = hint.shortcut && Texts.keys(Shortcuts.textOf(hint.shortcut))
                return keys ? `${hint.text} (${keys})` : hint.text
            }
            onAboutToShow: {
                if (hint.beside) {
                    x = hint.beside.mapToItem(place, hint.beside.width, 0).x + 8
                    y = (place.height - height) / 2
                    return
                }
                const below = place.height + 8
                const fits = place.mapToItem(null, 0, below + height).y < place.Window.height
                y = fits ? below : -height - 8
            }

            contentItem: Label {
                text: bubble.text
                size: 12
                font.weight: 500
                color: "white"
                wrapMode: Text.Wrap
            }
            background: HintBubble {}
            enter: Transition { NumberAnimation { property: "opacity"; from: 0; to: 1; duration: Motion.quick } }
        }
    }
}
