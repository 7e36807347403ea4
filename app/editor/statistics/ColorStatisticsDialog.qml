import QtQuick
import QtQuick.Templates as T
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Shows which colours a pattern has and how many beads of each.
LayerDialog {
    id: dialog

    required property Drawing drawing

    preferredWidth: 896 // six chips and their gaps fill it
    title: Texts.translate("editorStatistics")
    actions: [
        TextButton {
            text: Texts.translate("commonClose")
            onClicked: dialog.close()
        },
        OutlinedButton {
            enabled: grid.count > 0
            icon.name: "content_copy"
            text: Texts.translate("commonCopy")
            onClicked: result.copy()
        },
        FilledButton {
            enabled: grid.count > 0
            loading: saver.saving.running
            icon.name: "download"
            text: Texts.translate("editorStatisticsSave")
            onClicked: {
                picture.active = true
                saver.save(picture.item, 3)
            }
        }
    ]

    ColorStatistics { id: result; drawing: dialog.drawing }
    ViewSaver { id: saver; fileName: "color_stats"; countsSeconds: true; textKey: "editorStatisticsSaved" }
    Loader {
        id: picture
        active: false
        visible: false
        sourceComponent: StatisticsPicture { statistics: result }
    }

    Column {
        width: parent.width
        visible: grid.count === 0
        topPadding: 32
        bottomPadding: 32
        spacing: 12

        LoadingAnimation {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: result.isCounting
            size: 40
        }
        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: !result.isCounting
            name: "palette"
            outlined: true
            size: 64
            opacity: 0.5
        }
        Label {
            width: parent.width
            text: Texts.translate(result.isCounting ? "editorStatisticsCounting" : "editorStatisticsEmpty")
            color: AppColors.textSecondary
            horizontalAlignment: Text.AlignHCenter
        }
    }
    StatisticsSummary {
        width: grid.columns * grid.cellWidth - 10
        visible: grid.count > 0
        statistics: result
    }
    GridView {
        id: grid

        readonly property int columns: Math.min(6, Math.floor(width / 64)) // or codes would be cut

        width: parent.width + 10
        height: Math.min(contentHeight + topMargin, Math.max(120, dialog.windowHeight - 300))
        visible: count > 0
        topMargin: 16
        cellWidth: Math.floor(width / columns)
        cellHeight: 62
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        cacheBuffer: 0 // as in SwatchGrid
        model: result.colors

        T.ScrollBar.vertical: ThinScrollBar {}

        delegate: Item {
            required property var modelData

            width: grid.cellWidth
            height: grid.cellHeight

            StatisticChip { width: parent.width - 10; statistic: modelData }
        }
    }
}
