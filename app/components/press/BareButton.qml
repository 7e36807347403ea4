import QtQuick
import Tessellane.Components

// What every button has, whatever it looks like: its size, its name for those who listen, the keyboard.
TouchButton {
    id: button

    property ColorScheme scheme: AppColors
    property alias focusRadius: focusRing.radius
    property alias focusColor: focusRing.inkColor
    // How far the ring of the keyboard lies outside.
    property alias focusGap: focusRing.gap
    // Takes no clicks meanwhile. Buttons that can wait show a ring instead of their content.
    property bool loading: false

    function liesInDialogWithMainButton(): bool {
        let view = parent
        while (view && !view.defaultAction)
            view = view.parent
        return Boolean(view)
    }
    function clickByKey(event: var) {
        // Whoever has chosen something with the mouse means the main button with Enter. One that has been hidden
        // since, as by a narrower window, may still have the keyboard.
        event.accepted = visible && (focusReason !== Qt.MouseFocusReason || !liesInDialogWithMainButton())
        if (event.accepted && !event.isAutoRepeat)
            clicked()
    }

    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: implicitContentHeight + topPadding + bottomPadding
    enabled: !loading // else it would stay off after a loading that begins while its page is covered
    Binding on enabled { when: button.loading; value: false }
    Accessible.name: text
    Accessible.onPressAction: if (enabled) clicked()
    Keys.onReturnPressed: event => clickByKey(event)
    Keys.onEnterPressed: event => clickByKey(event)

    FocusRing { id: focusRing; control: button; inkColor: button.scheme.accent }
}
