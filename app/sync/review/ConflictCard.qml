import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Sync

// A work that changed on both sides, with both pictures, and the choice between them.
Column {
    id: card

    // A ReviewRow.
    required property var row
    // The DocumentSummary of the work here.
    property var work
    // What the versions say differently, if that is known.
    property string differences
    property bool busy: false
    readonly property bool isGone: row.syncId === ""
    readonly property bool isWide: width > 480
    readonly property real pictureSize: 96

    signal clicked()
    signal chosen(answer: string)

    width: parent?.width ?? 0
    spacing: 8

    PressableCard {
        width: parent.width
        enabled: !card.busy
        focusRadius: 14
        text: Texts.patternName(card.row.title)
        Accessible.description: reason.text
        onClicked: card.clicked()

        contentItem: Card {
            implicitHeight: content.implicitHeight + 20
            radius: 14
            borderColor: Qt.alpha(AppColors.danger, 0.35)

            GridLayout {
                id: content
                anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 12 }
                columnSpacing: 12
                rowSpacing: 10

                LabelledPicture {
                    Layout.row: card.isWide ? 0 : 1
                    Layout.column: 0
                    Layout.alignment: Qt.AlignTop
                    text: Texts.translate("syncConflictLocalVersion")
                    time: card.row.changedAt
                    LocalThumbnail { width: card.pictureSize; height: width; work: card.work }
                }
                LabelledPicture {
                    Layout.row: card.isWide ? 0 : 1
                    Layout.column: 1
                    Layout.alignment: Qt.AlignTop
                    text: Texts.translate("syncConflictCloudVersion")
                    time: card.row.cloudChangedAt
                    CloudThumbnail {
                        width: card.pictureSize
                        height: width
                        syncId: card.row.syncId
                        contentHash: card.row.contentHash
                        known: card.row.previewUrl
                    }
                }
                ColumnLayout {
                    Layout.row: 0
                    Layout.column: card.isWide ? 2 : 0
                    Layout.columnSpan: card.isWide ? 1 : 2
                    spacing: 3

                    Label {
                        Layout.fillWidth: true
                        text: Texts.patternName(card.row.title)
                        size: 14
                        font.weight: 700
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                    Label {
                        id: reason
                        Layout.fillWidth: true
                        text: card.isGone ? Texts.translate("syncConflictDeletedBody")
                            : card.differences || Texts.translate("syncReviewConflictHint")
                        size: 12
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                        maximumLineCount: 8
                        elide: Text.ElideRight
                    }
                }
                Icon {
                    Layout.row: 0
                    Layout.column: card.isWide ? 3 : 2
                    name: "chevron_right"
                    size: 20
                    color: AppColors.textSecondary
                }
            }
        }
    }
    GradientProgressBar {
        width: parent.width
        visible: card.busy
    }
    ConflictChoice {
        width: parent.width
        visible: !card.busy
        isGone: card.isGone
        onChosen: answer => card.chosen(answer)
    }
}
