import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// What is shown, where the crosshair stands, and how far the task is.
Rectangle {
    id: bar

    required property BeadViewer viewer
    required property TaskInHand work
    readonly property bool isNarrow: width < 760
    // Then there is room for one thing beside the task.
    readonly property bool isTight: Boolean(task) && width < 520
    readonly property var task: work.task
    readonly property var cell: viewer.crosshair

    signal finishWanted()

    implicitHeight: 46
    color: AppColors.cardBackground

    component Fact: Row {
        property alias symbol: icon.name
        property alias text: label.text

        anchors.verticalCenter: parent.verticalCenter
        spacing: 5

        Icon { id: icon; anchors.verticalCenter: parent.verticalCenter; size: 16; color: AppColors.textSecondary }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            visible: text !== ""
            size: 13
            color: AppColors.textSecondary
        }
    }

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 1; color: AppColors.border }
    RowLayout {
        anchors { fill: parent; leftMargin: 12; rightMargin: 8 }
        spacing: 10

        Flickable {
            Layout.fillWidth: true
            Layout.fillHeight: true
            contentWidth: facts.width
            boundsBehavior: Flickable.StopAtBounds
            interactive: contentWidth > width
            clip: true

            Row {
                id: facts
                height: parent.height
                spacing: 14

                Fact {
                    visible: !bar.isTight || !bar.cell
                    symbol: "straighten"
                    text: Texts.translate("beadViewerSizeCompact", {width: bar.viewer.pattern.size.width,
                                                                    height: bar.viewer.pattern.size.height})
                }
                Fact {
                    visible: !bar.isTight || Boolean(bar.cell)
                    symbol: "my_location"
                    text: bar.cell ? `(${bar.cell.x + 1}, ${bar.cell.y + 1})` : Texts.translate("beadViewerNotPositioned")
                }
                Fact {
                    visible: !bar.isTight
                    symbol: "filter_alt"
                    text: bar.viewer.selected ? "" : Texts.translate("beadViewerFullColor")
                }
                Rectangle {
                    anchors.verticalCenter: parent.verticalCenter
                    width: Math.max(24, code.implicitWidth + 12)
                    height: 18
                    visible: !bar.isTight && Boolean(bar.viewer.selected)
                    radius: 9
                    color: bar.viewer.selected?.hex ?? "transparent"

                    Label {
                        id: code
                        anchors.centerIn: parent
                        text: bar.viewer.selected?.code ?? ""
                        size: 12
                        font.weight: 700
                        color: Ink.on(parent.color)
                    }
                }
            }
        }
        Label {
            readonly property string count: `${bar.task?.completedColors}/${bar.task?.totalColors}`

            visible: Boolean(bar.task)
            text: bar.isTight ? count : Texts.translate("editorColorCount", {count})
            size: 13
            font.weight: 600
        }
        TaskProgressBar {
            visible: Boolean(bar.task)
            implicitWidth: bar.isNarrow ? 56 : 88
            implicitHeight: 6
            share: bar.task?.progress() ?? 0
        }
        PlainButton {
            id: timer

            readonly property bool isRunning: Boolean(bar.task?.timerStartedAt)

            visible: bar.work.isOpen
            implicitWidth: 92
            focusPolicy: Qt.TabFocus
            color: isRunning ? AppColors.success : AppColors.textSecondary
            text: Texts.translate(isRunning ? "beadViewerPauseTimer" : "beadViewerStartTimer")
            Accessible.description: time.text
            onClicked: bar.work.toggleTimer()

            TaskTime { id: time; task: bar.task }
            Hint { text: timer.text; shown: timer.hovered || timer.visualFocus }

            contentItem: Row {
                leftPadding: 10
                spacing: 6

                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    name: timer.isRunning ? "pause" : "play_arrow"
                    size: 20
                    color: timer.inkColor
                }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    text: time.text
                    font.weight: 600
                    color: timer.inkColor
                }
            }
        }
        FilledButton {
            visible: bar.work.isOpen && !bar.isNarrow
            enabled: bar.work.canFinish
            loading: bar.work.finishing.running
            focusPolicy: Qt.TabFocus
            implicitHeight: 34
            icon.name: "check"
            text: Texts.translate("beadViewerComplete")
            onClicked: bar.finishWanted()
        }
        IconButton {
            visible: bar.work.isOpen && bar.isNarrow
            enabled: bar.work.canFinish
            loading: bar.work.finishing.running
            focusPolicy: Qt.TabFocus
            color: AppColors.accent
            icon.name: "task_alt"
            text: Texts.translate("beadViewerComplete")
            onClicked: bar.finishWanted()
        }
    }
}
