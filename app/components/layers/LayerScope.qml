import QtQuick
import Tessellane.Components

// What a dialog or sheet shows lies in this. Enter presses its main button from anywhere.
FocusScope {
    id: scope

    required property Layer popup
    readonly property Item defaultAction: popup.defaultAction // for the buttons in it
    readonly property Form form: popup.form // for the fields in it

    // The key that opened the layer may still be down.
    function runDefaultAction(event: var) {
        if (defaultAction?.enabled && !event.isAutoRepeat)
            defaultAction.clicked()
    }

    focus: true
    Accessible.role: Accessible.Dialog
    Accessible.name: popup.title
    Keys.onEscapePressed: event => {
        event.accepted = popup.asksBeforeClosing
        if (event.accepted)
            popup.leave()
    }
    Keys.onReturnPressed: event => runDefaultAction(event)
    Keys.onEnterPressed: event => runDefaultAction(event)

    // Takes the presses beside it, wherever in the window, when they must not close it by themselves.
    Item {
        id: around
        x: -width / 2
        y: -height / 2
        width: 20000
        height: 20000
        visible: scope.popup.asksBeforeClosing
        containmentMask: QtObject {
            function contains(place: point): bool {
                return !scope.parent.contains(around.mapToItem(scope.parent, place))
            }
        }

        TapHandler { onTapped: scope.popup.leave() }
    }
}
