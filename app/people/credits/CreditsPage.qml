import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.People

// What credits the user has, and how they came and went.
RewardsFrame {
    id: page

    readonly property var history: Credits.transactions(1)
    readonly property var rows: history.value?.list ?? []
    readonly property string role: Credits.balance.value?.role ?? ""

    title: Texts.translate("creditSidebarEntry")
    subtitle: Texts.translate("creditPageSubtitle")
    values: [Credits.balance, history]

    BalanceCard {
        width: parent.width
        onRetry: page.loadAnew()
        badge: ToneLabel {
            readonly property bool isAdmin: page.role === "admin"

            visible: isAdmin || page.role === "normal"
            text: Texts.translate(isAdmin ? "creditRoleAdmin" : "creditRoleNormal")
        }

        FilledButton {
            anchors.right: parent.right
            icon.name: "auto_awesome"
            text: Texts.translate("taskCenterEarnCredits")
            textWeight: 700
            onClicked: Router.push("taskCenter")
        }
    }
    Item { width: 1; height: 1 }
    DecoratedSectionHeading {
        width: parent.width
        text: Texts.translate("creditTransactions")
        hint: Texts.translate("creditTransactionsHint")
    }
    CreditTexts { id: wording }
    Repeater {
        model: page.rows
        CreditRow { width: parent?.width ?? 0; texts: wording }
    }
    Loader {
        width: parent.width
        active: page.rows.length === 0
        visible: active
        sourceComponent: page.history.value ? nothing : page.history.failure ? failed : waiting
    }

    Component {
        id: waiting
        RewardsSkeleton { heights: [72, 72, 72] }
    }
    Component {
        id: failed
        LoadFailedView {
            topPadding: 24
            failure: page.history.failure
            onRetry: page.loadAnew()
        }
    }
    Component {
        id: nothing
        EmptyStateView {
            topPadding: 24
            icon: "receipt_long"
            title: Texts.translate("creditNoTransactions")
        }
    }
}
