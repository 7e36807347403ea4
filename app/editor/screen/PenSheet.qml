import QtQuick
import Tessellane.Components
import Tessellane.Editor

// How the pen draws, for windows without a place for it.
BottomSheet {
    scheme: WorkspaceColors

    PenQuickBar {}
}
