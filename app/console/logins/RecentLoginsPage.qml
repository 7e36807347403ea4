import QtQuick
import Tessellane.Components
import Tessellane.Console

// Who has signed in lately, from where and with which version.
ConsolePage {
    title: Texts.translate("adminLoginsTitle")
    list: logins
    explanation: [Texts.translate("adminLoginsTotal", {count: logins.total}),
                  Texts.translate("adminLoginsPage", {page: logins.page, count: Math.max(1, logins.pageCount)})]
                 .join(" · ")
    emptyIcon: "history"
    emptyText: Texts.translate("adminLoginsEmpty")
    delegate: RecentLoginCard {
        onClicked: Router.push("administrationUser", {userUuid: modelData.userUuid})
    }
    foot: Pager { list: logins }

    RecentLogins { id: logins }
}
