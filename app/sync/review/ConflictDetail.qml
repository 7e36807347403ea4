import QtQuick
import Tessellane.Components
import Tessellane.Sync

// Both versions of a work that changed on both sides. Answers as a ConflictChoice does.
LayerDialog {
    id: dialog

    // A ReviewRow.
    required property var row
    // The DocumentSummary of the work here.
    property var work
    // What the versions say differently, if that is known.
    property string differences
    readonly property bool isGone: row.syncId === ""
    readonly property bool isWide: width > 600

    title: Texts.patternName(row.title)
    preferredWidth: Math.min(760, windowWidth - (windowWidth > 700 ? 96 : 32))
    contentSpacing: 14
    defaultAction: choice.safeButton

    Label {
        id: question
        width: parent.width
        text: Texts.translate(dialog.isGone ? "syncConflictDeletedBody" : "syncReviewConflictHint")
            + (dialog.differences ? "\n" + dialog.differences : "")
        size: 13
        leading: 1.4
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    PageTabs {
        id: tabs
        width: parent.width
        visible: !dialog.isWide
        labels: [Texts.translate("syncConflictLocalVersion"), Texts.translate("syncConflictCloudVersion")]
    }
    Row {
        width: parent.width
        spacing: 16

        Repeater {
            model: ["local", "cloud"]

            Column {
                id: version

                required property string modelData
                required property int index
                readonly property bool isLocal: modelData === "local"
                readonly property var time: isLocal ? dialog.row.changedAt : dialog.row.cloudChangedAt

                width: dialog.isWide ? (parent.width - 16) / 2 : parent.width
                visible: dialog.isWide || tabs.current === index
                spacing: 6

                Label {
                    width: parent.width
                    text: [dialog.isWide ? tabs.labels[version.index] : "",
                           version.time ? PlainTimes.moment(version.time) : ""]
                        .filter(part => part).join(" · ")
                    size: 12.5
                    font.weight: 700
                    elide: Text.ElideRight
                }
                WorkPreview {
                    width: parent.width
                    // So that the choice can be seen, too.
                    height: Math.max(160, Math.min(width, dialog.windowHeight - question.height - choice.height - 250))
                    work: dialog.work
                    row: dialog.row
                    isLocal: version.isLocal
                }
            }
        }
    }
    ConflictChoice {
        id: choice
        width: parent.width
        isGone: dialog.isGone
        onChosen: answer => dialog.closeWith(answer)
    }
}
