import QtQuick
import Tessellane.Api
import Tessellane.Components

// A line to search with, and a button that empties it. The next user finds it empty, too.
TextInputField {
    id: field

    property bool canBeCleared: true

    // By its button, or for the next user.
    signal cleared()

    function startOver() {
        clear()
        cleared()
    }

    size: 14
    padding: 10
    iconName: "search"
    iconSize: 18
    trailing: LaterView {
        visible: field.canBeCleared && field.length > 0
        sourceComponent: IconButton {
            implicitWidth: implicitHeight
            implicitHeight: Math.min(32, field.background.height - 4)
            icon.name: "close"
            iconSize: field.iconSize - 2
            text: Texts.translate("commonClearSearch")
            onClicked: {
                if (activeFocus)
                    field.forceActiveFocus() // the button goes
                field.startOver()
            }
        }
    }

    Connections {
        target: Auth
        function onUserLeft() { field.startOver() }
    }
}
