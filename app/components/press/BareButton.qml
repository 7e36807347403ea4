import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// What every button has, whatever it looks like: its size, its name for those who listen, the keyboard.
T.AbstractButton {
    id: button

    property alias focusRadius: focusRing.radius

    function clickByKey(event: var) {
        if (!event.isAutoRepeat)
            clicked()
    }

    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: implicitContentHeight + topPadding + bottomPadding
    Accessible.name: text
    Accessible.onPressAction: if (enabled) clicked()
    Keys.onReturnPressed: event => clickByKey(event)
    Keys.onEnterPressed: event => clickByKey(event)

    FocusRing { id: focusRing; control: button }
}
