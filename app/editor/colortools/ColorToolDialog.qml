import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Shows what a tool will do with the colours of a drawing, and lets the user set how.
InputDialog {
    id: dialog

    required property Drawing drawing
    property ColorTool tool
    property string description
    // What the preview shows, in a few words.
    property string summary
    property color summaryColor: "transparent"
    property alias settings: settings.data
    property string doneText
    // With the preview beside the settings, so that nothing covers it.
    readonly property bool isWide: windowWidth >= 800

    preferredWidth: isWide ? 800 : 480
    canConfirm: tool.cellCount > 0
    onConfirmed: tool.apply()

    Connections {
        target: dialog.tool
        function onApplied(cellCount: int) {
            if (cellCount === 0)
                return // the last change of the settings left nothing to do, which the summary tells
            Layers.showToast(dialog.doneText)
            dialog.close()
        }
    }

    Grid {
        id: halves

        readonly property real half: dialog.isWide ? (width - columnSpacing) / 2 : width

        width: parent.width
        columns: dialog.isWide ? 2 : 1
        columnSpacing: 24
        rowSpacing: 12

        ComparePreview {
            width: halves.half
            pictureHeight: dialog.isWide ? Math.min(width, dialog.windowHeight - 260)
                                         : Math.max(160, Math.min(0.32 * dialog.windowHeight, 260))
            canvas: dialog.drawing.size
            before: dialog.tool.before
            after: dialog.tool.after
        }
        Column {
            width: halves.half
            spacing: 12

            Label {
                width: parent.width
                text: dialog.description
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Column {
                id: settings
                width: parent.width
                spacing: 12
                visible: dialog.tool.isReady && !dialog.tool.isEmpty
            }
            OptionRow {
                visible: dialog.tool.hasManyLayers
                isSwitch: true
                isOn: dialog.tool.allLayers
                icon.name: "layers"
                text: Texts.translate("colorToolAllLayers")
                onClicked: dialog.tool.allLayers = !isOn
            }
            RowLayout {
                width: parent.width
                spacing: 8

                Swatch { visible: color.a > 0 && !dialog.tool.refusal; color: dialog.summaryColor }
                Label {
                    Layout.fillWidth: true
                    text: dialog.tool.refusal ? Texts.translate(dialog.tool.refusal)
                        : dialog.tool.isEmpty ? Texts.translate("colorToolEmpty") : dialog.summary
                    size: 13
                    font.weight: 600
                    color: dialog.tool.refusal ? AppColors.warning : AppColors.textPrimary
                    wrapMode: Text.Wrap
                }
            }
        }
    }
}
