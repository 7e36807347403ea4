import QtQuick
import Tessellane.Components

// Opens the menu that a right click on a text brings. Lies inside that text.
TapHandler {
    id: handler

    // A field or a selectable text.
    required property Item text

    function open(place: point) {
        const canCopy = text.selectedText !== "" && (text.echoMode ?? TextInput.Normal) === TextInput.Normal
        const entries = [
            {value: "cut", icon: "content_cut", label: Texts.translate("commonCut"), fits: canCopy && !text.readOnly},
            {value: "copy", icon: "content_copy", label: Texts.translate("commonCopy"), fits: canCopy},
            {value: "paste", icon: "content_paste", label: Texts.translate("commonPaste"), fits: text.canPaste},
            {value: "selectAll", icon: "select_all", label: Texts.translate("commonSelectAll"), fits: text.length > 0}
        ].filter(entry => entry.fits)
        if (entries.length > 0)
            Layers.open("Tessellane.Components/PopupMenu", {parent: text, x: place.x, y: place.y, entries},
                        action => { if (action) text[action]() })
    }

    acceptedButtons: Qt.RightButton
    acceptedDevices: PointerDevice.Mouse | PointerDevice.TouchPad // a finger has no buttons and would always do
    onTapped: point => {
        text.forceActiveFocus(Qt.MouseFocusReason)
        open(point.position)
    }
}
