import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Everything that people have made after a work. Answers "edit" when the user wants to change his own.
BottomSheet {
    id: sheet

    required property ArtworkHomework work
    required property var artwork

    title: Texts.translate("homeworkAllTitle")
    hasCloseButton: true
    maximumShare: 0.86
    lowestShare: 0.45
    highestShare: 0.96

    list: PagedListView {
        anchors.fill: parent
        focus: true
        list: sheet.work.all
        margin: 12
        topPadding: 0
        gap: 4
        missing: Texts.translate("homeworkLoadFailed")
        delegate: HomeworkRow {
            id: row
            highlighted: modelData.id === sheet.work.highlightId
            onClicked: Layers.open("Tessellane.Artwork/HomeworkSheet",
                                   {homework: modelData, row, artwork: sheet.artwork},
                                   answer => { if (answer) sheet.closeWith(answer) })
        }
        emptyView: EmptyStateView {
            icon: "photo_library"
            tone: HomeworkColors.ink
            title: Texts.translate("homeworkAllEmptyTitle")
            subtitle: Texts.translate("homeworkAllEmptyDescription")
        }
    }
}
