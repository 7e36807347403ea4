import QtQuick
import Tessellane.Components
import Tessellane.Console

// An account, what its user has done, and what administrators do with it.
Page {
    id: page

    required property string userUuid

    function refresh() {
        shownAccount.load()
        trail.entries.refresh()
    }
    function openCredits() {
        const user = shownAccount.record.user
        Router.push("administrationUserCredits", {userUuid, nickname: user.nickname || user.username}, undefined,
                    () => shownAccount.renew()) // an old balance would invite to grant once more
    }

    title: Texts.translate("adminUserDetailTitle")
    breadth: Metrics.Broad
    actions: IconButton {
        icon.name: "refresh"
        text: Texts.translate("commonRefresh")
        loading: shownAccount.loading.running
        onClicked: page.refresh()
    }

    ShownAccount { id: shownAccount; userUuid: page.userUuid }
    Footprints { id: trail; userUuid: page.userUuid }
    RecordPane {
        shown: shownAccount

        ColumnPane {
            margin: page.margin
            spacing: 24

            UserDetailHeaderCard {
                width: parent.width
                detail: shownAccount.record
                onCreditsWanted: page.openCredits()
            }
            AccountActions {
                width: parent.width
                account: shownAccount
                onCreditsWanted: page.openCredits()
            }
            BehaviorFootprintList { width: parent.width; footprints: trail }
            UserTitles { width: parent.width; account: shownAccount }
            UserPolicies { width: parent.width; account: shownAccount }
        }
    }
}
