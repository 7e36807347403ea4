import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Forum

// What people wish for the program.
DecoratedPage {
    id: page

    readonly property bool needsAccount: board.tab === SuggestionBoard.Mine && !Auth.isRegisteredUser

    title: Texts.translate("suggestionTitle")
    subtitle: Texts.translate("suggestionSubtitle")

    foot: PageButton {
        id: writing
        symbol: "edit"
        text: Texts.translate("suggestionSubmit")
        onClicked: board.write()
    }

    SuggestionBoard { id: board }

    ListPane {
        bottomPadding: writing.room
        list: board.suggestions
        header: Column {
            spacing: 12
            bottomPadding: 12

            MySuggestionsCard { width: parent.width; visible: Auth.isRegisteredUser }
            PageTabs {
                width: parent.width
                labels: [Texts.translate("suggestionTabHot"), Texts.translate("suggestionTabNew"),
                         Texts.translate("suggestionTabMine")]
                onCurrentChanged: board.tab = current
            }
            ChoiceChips {
                width: parent.width
                visible: board.tab !== SuggestionBoard.Mine
                enabled: Boolean(Suggestions.meta.value)
                opacity: enabled ? 1 : 0
                options: [{value: 0, label: Texts.translate("suggestionCategoryAll")}]
                    .concat(SuggestionLooks.categoryOptions(Suggestions.meta.value))
                current: board.category
                onChosen: value => board.category = value
            }
        }
        delegate: SuggestionCard {
            required property var modelData

            suggestion: modelData
            voting: board
        }
        emptyView: EmptyStateView {
            icon: page.needsAccount ? "account_circle" : "lightbulb"
            title: Texts.translate(page.needsAccount ? "suggestionMineLoginTitle" : "suggestionEmptyTitle")
            subtitle: Texts.translate(page.needsAccount ? "suggestionMineLoginMessage" : "suggestionEmptyMessage")
            actionText: Texts.translate(page.needsAccount ? "authLogin" : "suggestionSubmit")
            onAction: page.needsAccount ? Router.push("login") : board.write()
        }
    }
}
