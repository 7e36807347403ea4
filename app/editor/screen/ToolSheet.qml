import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// All tools, for windows without a place for them. Closes when another tool is taken; answers "layers" when the user
// wants to see those instead.
BottomSheet {
    id: sheet

    required property Drawing drawing
    property string toolBefore

    title: Texts.translate("shortcutGroupTools")
    hasCloseButton: true
    maximumShare: Math.max(0.6, Math.min(220 / windowHeight, 1))

    footer: RowLayout {
        spacing: 8

        OutlinedButton {
            Layout.fillWidth: true
            text: Texts.translate("editorLayers")
            icon.name: "layers"
            onClicked: sheet.closeWith("layers")
        }
        OutlinedButton {
            Layout.fillWidth: true
            visible: CanvasDisplay.settings.showViewControls
            text: Texts.translate("editorShowViewControls")
            icon.name: "dashboard_customize"
            onClicked: {
                sheet.close()
                FloatingGuard.toggleViewControls(sheet.drawing)
            }
        }
    }

    EditorToolBar { drawing: sheet.drawing; width: parent.width; columns: 4; showsNames: true }

    Component.onCompleted: toolBefore = Tools.settings.tool
    Connections {
        target: Tools
        function onSettingsChanged() {
            if (Tools.settings.tool !== sheet.toolBefore)
                sheet.close()
        }
        function onStampShapeChanged() { sheet.close() }
    }
}
