import QtQuick
import Tessellane.Editor

// The keys for what the buttons of the editor do.
Item {
    id: keys

    required property OpenDocument document

    component Key: Shortcut {
        enabled: keys.enabled
        autoRepeat: false
    }

    Key { sequence: "Ctrl+Z"; onActivated: keys.document.drawing.undo() }
    Key { sequences: ["Ctrl+Shift+Z", "Ctrl+Y"]; onActivated: keys.document.drawing.redo() }
    Key { sequence: "Ctrl+S"; onActivated: keys.document.save() }
}
