import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// What every button has, whatever it looks like: its size, its name for those who listen, the keyboard.
T.AbstractButton {
    id: button

    property alias focusRadius: focusRing.radius
    // Takes no clicks meanwhile. Buttons that can wait show a ring instead of their content.
    property bool loading: false

    function clickByKey(event: var) {
        if (!event.isAutoRepeat)
            clicked()
    }

    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: implicitContentHeight + topPadding + bottomPadding
    Binding on enabled { when: button.loading; value: false }
    Accessible.name: text
    Accessible.onPressAction: if (enabled) clicked()
    Keys.onReturnPressed: event => clickByKey(event)
    Keys.onEnterPressed: event => clickByKey(event)

    FocusRing { id: focusRing; control: button }
}
