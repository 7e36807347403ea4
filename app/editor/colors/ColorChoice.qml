pragma Singleton
import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// The way from anywhere in the editor to another colour to draw with.
QtObject {
    // The one that the user draws in.
    property QtObject document
    // A drag that opens it asks for it again and again.
    property QtObject sheet

    function open(drawing: Drawing, title = Texts.translate("editorColorGroup")) {
        if (!sheet)
            sheet = Layers.open("Tessellane.Editor/ColorSheet", {drawing, title},
                                picked => { if (picked) Tools.paint = picked })
    }
}
