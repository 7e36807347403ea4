import QtQuick
import Tessellane.Components
import Tessellane.Editor

// How the pen draws, for windows without a place for it.
BottomSheet {
    fill: "#2E2E2E"
    barrierColor: "#61000000"

    PenQuickBar {}
}
