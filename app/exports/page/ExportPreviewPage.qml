import QtQuick
import Tessellane.Components
import Tessellane.Exports

// Shows a pattern as the file that it can become, and saves it.
Page {
    id: page

    // A PatternDocument, and which kinds of files are offered: "animation", "image" or "blueprint".
    property var document
    property string group
    // The open settings, which may lie beside the preview.
    property QtObject settings
    readonly property string kind: work.kinds[work.current].id
    readonly property bool isSheet: kind === "blueprint"
    readonly property bool isPlain: ["image.original", "animation.gif"].includes(kind)
    readonly property real settingsRoom: settings && width >= 900 ? 396 : 0

    title: Texts.translate(work.title)
    actions: [
        IconButton {
            visible: page.isSheet
            enabled: !work.saving.running
            icon.name: "flip"
            color: work.sheet.flipHorizontal ? AppColors.accent : AppColors.textSecondary
            text: Texts.translate("blueprintFlipHorizontal")
            Accessible.checkable: true
            Accessible.checked: work.sheet.flipHorizontal
            onClicked: {
                work.changeSheet({flipHorizontal: !work.sheet.flipHorizontal})
                Layers.showToast(Texts.translate(work.sheet.flipHorizontal ? "blueprintFlipHorizontalToastOn"
                                                                       : "blueprintFlipHorizontalToastOff"))
            }
        },
        IconButton {
            enabled: !work.saving.running
            icon.name: "tune"
            text: Texts.translate("exportSettingsTitle")
            onClicked: {
                if (page.settings)
                    page.settings.close()
                else
                    page.settings = Layers.open("Tessellane.Exports/ExportSettings", {work})
            }
        }
    ]

    PatternExport { id: work }
    Component.onCompleted: work.open(document, group)
    onEnabledChanged: if (!enabled) settings?.close() // the user has left

    PageTabs {
        id: tabs
        anchors { horizontalCenter: parent.horizontalCenter; horizontalCenterOffset: -page.settingsRoom / 2 }
        width: Math.min(parent.width - page.settingsRoom - 32, 480)
        visible: labels.length > 1
        labels: work.kinds.map(kind => Texts.translate(kind.label))
        onCurrentChanged: work.current = current
    }
    Surface {
        id: pane
        anchors {
            top: tabs.visible ? tabs.bottom : parent.top
            bottom: hint.top
            left: parent.left
            right: parent.right
            margins: 16
            bottomMargin: 8
            rightMargin: page.settingsRoom + 16
        }
        radius: 16
        color: AppColors.panelBackground

        ZoomView {
            id: zoom
            anchors { fill: parent; margins: 12 }
            minimumZoom: page.isSheet ? 1 : 0.2
            maximumZoom: page.isSheet ? 10 : 8
            text: Texts.translate("exportImageRealtimePreview")

            Item {
                readonly property size pixels: work.previewSize
                readonly property real enlargement: Math.min(zoom.width / pixels.width, zoom.height / pixels.height)

                anchors.centerIn: parent
                width: pixels.width * enlargement
                height: pixels.height * enlargement
                visible: pixels.width > 0

                CheckerBackground { anchors.fill: parent }
                PictureView {
                    anchors.fill: parent
                    image: work.preview
                    smooth: !page.isPlain || parent.enlargement < 1 // else every cell is a sharp square
                }
            }
        }
        Row {
            anchors { right: parent.right; bottom: parent.bottom; margins: 8 }
            visible: !work.hasFailed
            spacing: 8

            component ZoomButton: IconButton { fillColor: AppColors.noteBackground; frameColor: AppColors.border }
            ZoomButton { icon.name: "remove"; text: Texts.translate("zoomOut"); onClicked: zoom.zoom(1 / 1.5) }
            ZoomButton { icon.name: "add"; text: Texts.translate("zoomIn"); onClicked: zoom.zoom(1.5) }
        }
        Label {
            anchors.centerIn: parent
            width: parent.width - 32
            visible: work.hasFailed && !work.isDrawing
            text: Texts.translate("exportPreviewEmpty")
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Rectangle {
            anchors.fill: parent
            radius: pane.radius
            color: Qt.alpha(pane.color, 0.6)
            opacity: work.isDrawing ? 1 : 0
            visible: opacity > 0
            // Most previews are there before anyone would look for a sign of work.
            Behavior on opacity {
                SequentialAnimation {
                    PauseAnimation { duration: work.isDrawing ? 200 : 0 }
                    NumberAnimation { duration: Motion.quick }
                }
            }

            ProgressRing { anchors.centerIn: parent; size: 32 }
        }
    }
    Label {
        id: hint
        anchors { bottom: foot.top; bottomMargin: 12; horizontalCenter: pane.horizontalCenter }
        text: Texts.translate("exportPreviewHintZoom")
        size: 12
        color: AppColors.textSecondary
    }
    Item {
        id: foot
        anchors { bottom: parent.bottom; left: parent.left; right: parent.right }
        height: 64

        Divider { width: parent.width }
        Rectangle {
            width: parent.width * work.progress
            height: 2
            visible: work.saving.running
            color: AppColors.accent
        }
        Row {
            anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            spacing: 12

            TextButton {
                anchors.verticalCenter: parent.verticalCenter
                text: Texts.translate("cancel")
                onClicked: work.saving.running ? work.cancelSaving() : Router.back()
            }
            FilledButton {
                anchors.verticalCenter: parent.verticalCenter
                focus: true
                icon.name: "save"
                text: Texts.translate(work.saving.running ? "exportSaving" : "exportSaveImage")
                enabled: !work.hasFailed
                loading: work.saving.running
                onClicked: work.save()
            }
        }
    }
}
