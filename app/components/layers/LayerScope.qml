import QtQuick
import Tessellane.Components

// What a dialog or sheet shows lies in this. Enter presses its main button from anywhere.
FocusScope {
    id: scope

    required property Layer popup
    readonly property Item defaultAction: popup.defaultAction // for the buttons in it

    // The key that opened the layer may still be down.
    function runDefaultAction(event: var) {
        if (defaultAction?.enabled && !event.isAutoRepeat)
            defaultAction.clicked()
    }

    focus: true
    Accessible.role: Accessible.Dialog
    Accessible.name: popup.title
    Keys.onReturnPressed: event => runDefaultAction(event)
    Keys.onEnterPressed: event => runDefaultAction(event)
}
