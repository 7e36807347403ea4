import QtQuick
import Tessellane.Components
import Tessellane.Exports

// Choices about a file. The preview beside them follows at once.
LayerDialog {
    id: dialog

    required property PatternExport work
    readonly property bool isBeside: windowWidth >= 900

    anchors.centerIn: undefined
    x: isBeside ? windowWidth - width - 16 : (windowWidth - width) / 2
    y: isBeside ? 64 : (windowHeight - height) / 2
    preferredWidth: 380
    contentMaximumHeight: Math.max(windowHeight - 270, 100)
    Binding on barrierColor { when: dialog.isBeside; value: "transparent" } // one looks at the preview
    defaultAction: doneButton
    actions: FilledButton {
        id: doneButton
        text: Texts.translate("exportDone")
        onClicked: dialog.close()
    }
}
