import QtQuick
import Tessellane.Components
import Tessellane.Console

// Finds accounts.
ConsolePage {
    id: page

    title: Texts.translate("adminUserManagement")
    actions: IconButton {
        icon.name: "emoji_events"
        text: Texts.translate("adminTitleManagement")
        onClicked: Router.push("titleManagement")
    }
    list: accounts
    parts: [{value: 0, label: Texts.translate("adminAll")}, {value: 1, label: Texts.translate("statusNormal")},
            {value: 2, label: Texts.translate("adminBanned")}]
    choices: ChoiceChips {
        width: parent.width
        options: [{value: 0, label: Texts.translate("adminUserAllRoles")},
                  {value: 1, label: Texts.translate("adminRoleUser")},
                  {value: 2, label: Texts.translate("adminRoleAdmin")}]
        current: accounts.role
        onChosen: value => accounts.role = value
    }
    searchHint: Texts.translate("adminUserSearchHint")
    hasSearchButton: true
    explanation: Texts.translate("adminUserTotal", {count: accounts.total})
    emptyIcon: "groups"
    emptyText: Texts.translate("adminUserEmpty")
    delegate: UserListRow {
        // He may be somebody else's now: banned, or an administrator.
        onClicked: Router.push("administrationUser", {userUuid: modelData.userUuid}, undefined,
                               () => accounts.entries.refresh())
    }
    foot: Pager { list: accounts }

    AccountList { id: accounts; part: 0 }
}
