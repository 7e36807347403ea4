import QtQuick
import QtQuick.Layouts
import Tessellane.Coloring
import Tessellane.Components

// A picture that the user has coloured to its end: how it came to be, how long that took, and who was faster.
Page {
    id: page

    property alias artworkId: picture.artworkId
    readonly property var record: picture.record

    title: record?.title.trim() || Texts.translate("coloringTitle")

    FinishedPicture {
        id: picture
        onIsUnfinished: if (page.enabled) Router.replace("coloringWorkspace", {artworkId: page.artworkId})
    }
    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: page.record ? content : picture.loading.failure ? failed : loading
    }

    Component {
        id: loading
        Item { LoadingAnimation { anchors.centerIn: parent } }
    }
    Component {
        id: failed
        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                failure: picture.loading.failure
                onRetry: picture.load()
            }
        }
    }
    Component {
        id: content
        ColumnPane {
            id: column

            ReplayView {
                anchors.horizontalCenter: parent.horizontalCenter
                maximumSize: Qt.size(Math.min(360, column.width - 2 * column.margin), Math.max(240, 0.6 * page.height))
                record: page.record
                replay: picture.replay
            }
            Repeater {
                model: picture.results.value ?? []

                WaitingResult {
                    required property var modelData

                    width: parent.width
                    seconds: modelData.durationSeconds
                    onAnswered: isWanted => picture.endChallenge(modelData, isWanted)
                }
            }
            TextButton {
                anchors.horizontalCenter: parent.horizontalCenter
                implicitHeight: 32
                text: Texts.translate("coloringCompletionViewOriginal")
                onClicked: Router.push("artworkDetail", {artworkId: page.artworkId})
            }
            ShapeChoice {
                width: parent.width
                visible: picture.replay.total > 0
                replay: picture.replay
            }
            RowLayout {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(parent.width, 480)
                spacing: 12

                FilledButton {
                    Layout.fillWidth: true
                    focus: true
                    color: ColoringLooks.playButton
                    inkColor: "white"
                    icon.name: "refresh"
                    text: Texts.translate("coloringCompletionRechallenge")
                    onClicked: Router.replace("coloringWorkspace", {artworkId: page.artworkId, again: true})
                }
                FilledButton {
                    Layout.fillWidth: true
                    visible: picture.replay.total > 0
                    color: ColoringLooks.doneButton
                    inkColor: "white"
                    icon.name: "download"
                    text: Texts.translate("coloringCompletionShare")
                    loading: picture.saving.running
                    onClicked: picture.save()
                }
            }
            CompletionFigures { width: parent.width; record: page.record }
            LeaderCard { width: parent.width; artworkId: page.artworkId }
        }
    }
}
