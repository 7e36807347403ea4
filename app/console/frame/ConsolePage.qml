import QtQuick
import Tessellane.Components
import Tessellane.Console

// A page that lists something for administrators: with a button that loads it again, its parts, a search, and a line
// that says what stands below.
//
//     ConsolePage {
//         title: Texts.translate("adminCommentReview")
//         list: comments
//         parts: [{value: "reviewing", label: Texts.translate("publishResultReviewing")}]
//         searchHint: Texts.translate("adminCommentSearchHint")
//         delegate: ReviewCard { queue: comments }
//         emptyIcon: "chat_bubble_outline"
//         emptyText: Texts.translate("adminCommentEmptyTab")
//
//         CommentReviews { id: comments; part: "reviewing" }
//     }
Page {
    id: page

    required property ConsoleList list
    required property Component delegate
    // Each {value, label}.
    property var parts: []
    // Other chips behind those.
    property alias filters: choice.data
    // More of them, below the search.
    property alias choices: more.data
    // Without it there is no search.
    property string searchHint
    property bool hasSearchButton: false
    property string explanation
    property string emptyIcon: "inventory_2"
    property string emptyText
    property string emptyHint
    // Lies above the first entry and scrolls along.
    property alias header: pane.header
    property alias columns: pane.columns
    property alias bottomPadding: pane.bottomPadding

    // Where a part has a list of its own, its page shows that.
    function choose(part: var) { list.part = part }
    function refresh() { list.entries.refresh() }

    breadth: Metrics.Broad
    actions: IconButton {
        icon.name: "refresh"
        text: Texts.translate("commonRefresh")
        loading: page.list.entries.refreshing
        onClicked: page.refresh()
    }
    head: [
        ChoiceChips {
            id: choice
            width: parent.width
            visible: page.parts.length > 0
            options: page.parts
            current: page.list.part
            onChosen: value => page.choose(value)
        },
        Row {
            width: parent.width
            visible: page.searchHint !== ""
            spacing: 10

            SearchInputField {
                width: parent.width - (searching.visible ? searching.width + parent.spacing : 0)
                placeholderText: page.searchHint
                onTextChanged: page.list.typed = text
                onAccepted: page.list.search()
            }
            TonalButton {
                id: searching
                anchors.verticalCenter: parent.verticalCenter
                visible: page.hasSearchButton
                text: Texts.translate("adminSearch")
                onClicked: page.list.search()
            }
        },
        Column { id: more; width: parent.width },
        Label {
            width: parent.width
            visible: text !== ""
            text: page.explanation
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    ]

    ListPane {
        id: pane
        list: page.list.entries
        margin: page.margin
        gap: 12
        delegate: page.delegate
        skeleton: SkeletonList { columns: pane.columns; gap: pane.gap }
        emptyView: EmptyStateView {
            icon: page.emptyIcon
            title: page.emptyText
            subtitle: page.emptyHint
        }
    }
    Connections {
        target: page.list
        ignoreUnknownSignals: true // only a ReviewQueue has it
        function onDecided(row, decision, focusReason) {
            // The same key must never take another decision than before.
            if (![row, row + 1, row - 1].some(near => pane.cardAt(near)?.focusDecision?.(decision, focusReason)))
                pane.forceActiveFocus(focusReason)
        }
    }
}
