import QtQuick
import Tessellane.Canvas
import Tessellane.Editor

// The area in which the window of the reference picture floats. The window is there while somebody can want it: on the
// canvas a hidden picture still has its controls.
Loader {
    id: overlay

    required property Drawing drawing
    readonly property var reference: ReferenceImageStore.state

    active: reference.image !== undefined && (reference.visible || reference.displayMode === "canvas")
    sourceComponent: ReferenceWindow { drawing: overlay.drawing }

    Component.onCompleted: ReferenceImageStore.loadReferenceState()
}
