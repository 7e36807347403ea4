import QtQuick
import Tessellane.Components

// Ties a control to its value in the form around it: the `form` of the nearest view that has one.
QtObject {
    id: entry

    required property Item control
    required property string name
    readonly property Item view: {
        let around = control.parent
        while (around && !around.form)
            around = around.parent
        return around
    }
    // The page of a dialog may take it away before the dialog has closed.
    readonly property Form form: view?.form ?? null
    readonly property var value: form?.values[name]
    readonly property string errorText: {
        const textKey = form?.faults[name]
        return textKey ? Texts.translate(textKey) : ""
    }
    readonly property Connections leading: Connections {
        target: entry.form
        function onRefused(name) {
            if (name === entry.name)
                entry.show()
        }
    }

    function set(value: var) {
        form?.set(name, value)
    }
    function show() {
        for (let around = control.parent; around; around = around.parent) {
            if (around instanceof FoldedPart)
                around.isOpen = true
            around.forceLayout?.() // so that the page can scroll there
        }
        const editor = control.activeFocusOnTab ? control : control.nextItemInFocusChain() // the first one in it
        if (control.visible)
            editor.forceActiveFocus(Qt.TabFocusReason) // which the page scrolls to
    }
}
