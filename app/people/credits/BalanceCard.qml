import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Components
import Tessellane.People

// How many credits the user has, with the cat lying on its edge. More can stand below.
Item {
    id: view

    default property alias content: rest.data
    property alias badge: badge.data
    property alias caption: caption.text
    // Known from the start of the program on, as a rule.
    readonly property var balance: Auth.state.creditBalance
    readonly property real catHeight: 52

    signal retry()

    implicitHeight: card.y + card.height

    Image {
        z: 1
        anchors { right: parent.right; rightMargin: 20 }
        height: view.catHeight
        source: "qrc:/assets/images/task_header_cat.webp"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Card {
        id: card
        y: view.catHeight - 7
        width: parent.width
        height: column.height + 32
        radius: 20

        Column {
            id: column
            x: 18
            y: 16
            width: parent.width - 2 * x
            spacing: 12

            RowLayout {
                width: parent.width
                spacing: 10

                IconBadge { symbol: "account_balance_wallet"; implicitWidth: 38; implicitHeight: 38; radius: 12 }
                Label {
                    id: caption
                    Layout.fillWidth: true
                    text: Texts.translate("creditAvailableBalance")
                    color: AppColors.textSecondary
                    font.weight: 600
                    elide: Text.ElideRight
                }
                Item { id: badge; implicitWidth: childrenRect.width; implicitHeight: childrenRect.height }
            }
            Row {
                width: parent.width
                spacing: 12

                Label {
                    width: Math.min(implicitWidth, parent.width - today.width - parent.spacing)
                    text: view.balance === undefined ? "--" : Texts.formatThousands(view.balance)
                    size: 38
                    leading: 1.1
                    font.weight: 900
                    color: AppColors.accentStrong
                    shrinks: true
                }
                RewardChip {
                    id: today
                    anchors.verticalCenter: parent.verticalCenter
                    visible: view.balance !== undefined && Boolean(Credits.balance.value)
                    symbol: "trending_up"
                    text: Texts.translate("creditTodayEarned", {count: Credits.balance.value?.todayEarned ?? 0})
                }
                TonalButton {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: view.balance === undefined && Credits.balance.failure !== ""
                    text: Texts.translate("artworkRetry")
                    onClicked: view.retry()
                }
            }
            Divider { width: parent.width }
            Column { id: rest; width: parent.width }
        }
    }
}
