import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Shows a framed photo as a pattern, which follows every setting. Closes with the pattern, or with nothing.
Page {
    id: page

    required property PhotoPattern photo
    readonly property bool isWide: width >= 900
    readonly property bool isFailed: photo.failure !== "" && !photo.hasPattern

    title: Texts.translate("imageToPixelPreviewTitle")

    Connections {
        target: page.photo
        function onFinished(pattern: var) {
            if (page.enabled)
                Router.makeWay("editorDocument", () => page.leave(pattern))
        }
    }

    Item {
        id: preview
        anchors {
            top: parent.top
            bottom: page.isWide ? parent.bottom : panel.top
            left: parent.left
            right: page.isWide ? panel.left : parent.right
        }

        // Most patterns are there before anyone would look for a sign of work.
        Timer {
            id: patience
            interval: 200
            running: page.photo.isConverting
        }
        GradientProgressBar {
            id: bar
            width: parent.width
            implicitHeight: 2
            visible: page.photo.isConverting && !patience.running
        }
        Item {
            id: place
            anchors { fill: parent; margins: 16; bottomMargin: summary.height + 24 }

            Card {
                readonly property size beads: page.photo.size
                readonly property real beadSize: Math.min((place.width - 16) / beads.width,
                                                          (place.height - 16) / beads.height)

                anchors.centerIn: parent
                width: Math.round(beadSize * beads.width) + 16
                height: Math.round(beadSize * beads.height) + 16

                CheckerBackground {
                    anchors { fill: parent; margins: 8 }
                    visible: page.photo.hasPattern
                }
                PictureView {
                    anchors { fill: parent; margins: 8 }
                    visible: page.photo.hasPattern
                    image: page.photo.pattern
                    fit: PictureView.Contain
                    smooth: false
                }
                EmptyStateView {
                    anchors.centerIn: parent
                    width: Math.min(320, parent.width - 48)
                    visible: page.isFailed
                    icon: "broken_image"
                    title: visible ? Texts.translate(page.photo.failure) : ""
                }
                ProgressRing {
                    anchors.centerIn: parent
                    visible: bar.visible && !page.photo.hasPattern
                    size: 32
                }
            }
        }
        Label {
            id: summary
            anchors { bottom: parent.bottom; bottomMargin: 12; horizontalCenter: parent.horizontalCenter }
            width: parent.width - 32
            visible: !page.isFailed
            text: {
                if (page.photo.failure)
                    return Texts.translate(page.photo.failure)
                const {width, height} = page.photo.size
                const {colorCount, beadCount, sideForLines} = page.photo
                const summary = [`${width} × ${height}`, Texts.translate("collectionColorCount", {count: colorCount}),
                                 Texts.translate("imageToPixelEstimatedBeads", {count: beadCount})].join(" · ")
                return sideForLines
                    ? summary + "\n" + Texts.translate("imageToPixelSideForLines", {count: sideForLines}) : summary
            }
            color: page.photo.failure ? AppColors.danger : AppColors.textSecondary
            font.weight: 600
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }

    Item {
        id: panel
        anchors { bottom: parent.bottom; right: parent.right }
        width: page.isWide ? 380 : parent.width
        height: page.isWide ? parent.height : Math.min(settings.contentHeight + foot.height, 0.44 * page.height)

        Divider {
            width: page.isWide ? 1 : parent.width
            height: page.isWide ? parent.height : 1
        }
        ScrollingColumn {
            id: settings
            anchors { top: parent.top; bottom: foot.top; left: parent.left; right: parent.right }
            margin: 20
            spacing: 16
            topPadding: 20

            Column {
                id: look

                readonly property var presets: page.photo.presets()
                readonly property string chosen: page.photo.settings.algorithm

                width: parent.width
                spacing: 8

                SettingTitle { text: Texts.translate("commonAlgorithm") }
                ChoiceChips {
                    width: parent.width
                    options: look.presets.map(({value, label}) => ({value, label: Texts.translate(label)}))
                    current: look.chosen
                    onChosen: algorithm => page.photo.change({algorithm})
                }
                Label {
                    width: parent.width
                    text: Texts.translate(look.presets.find(preset => preset.value === look.chosen).description)
                    leading: 1.4
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
            Column {
                width: parent.width
                spacing: 8

                SettingTitle { text: Texts.translate("imageToPixelBoardSize") }
                BoardSizeChoice {
                    width: parent.width
                    current: page.photo.settings.boardSize
                    onChosen: boardSize => page.photo.change({boardSize})
                }
            }
            FineSettings {
                width: parent.width
                photo: page.photo
            }
        }
        Item {
            id: foot
            anchors.bottom: parent.bottom
            width: parent.width
            height: 72

            FilledButton {
                anchors { fill: parent; margins: 12; leftMargin: 20; rightMargin: 20 }
                focus: true
                text: Texts.translate("imageToPixelImportShort")
                textSize: 16
                textWeight: 700
                icon.name: "download_done"
                enabled: page.photo.hasPattern
                loading: page.photo.isWanted
                onClicked: page.photo.finish()
            }
        }
    }
}
