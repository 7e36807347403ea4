import QtQuick
import Tessellane.Components

// How many credits somebody has.
Rectangle {
    id: card

    required property var balance // a CreditBalance
    readonly property bool isAdmin: balance.role === "admin"

    implicitHeight: Math.max(sum.height, facts.height) + 36
    radius: 16
    color: "#2E2A8F"

    Column {
        id: sum
        anchors {
            left: parent.left; leftMargin: 20
            right: facts.left; rightMargin: 12
            verticalCenter: parent.verticalCenter
        }

        Label {
            width: parent.width
            text: Texts.translate("adminUserCreditCurrentBalance")
            size: 13
            color: "#D9FFFFFF"
            elide: Text.ElideRight
        }
        Label {
            width: parent.width
            text: Texts.formatThousands(card.balance.balance)
            size: 36
            font.weight: 900
            color: "white"
            shrinks: true
        }
    }
    Column {
        id: facts
        anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
        spacing: 8

        Rectangle {
            anchors.right: parent.right
            width: role.width + 20
            height: role.height + 8
            radius: height / 2
            color: card.isAdmin ? "#7C4DFF" : "#546E7A"

            Label {
                id: role
                anchors.centerIn: parent
                text: Texts.translate(card.isAdmin ? "adminRoleAdmin" : "adminRoleUser")
                size: 12
                font.weight: 700
                color: "white"
            }
        }
        Label {
            anchors.right: parent.right
            text: Texts.translate("adminUserCreditActiveBatches", {count: card.balance.batches.length})
            size: 12
            color: "#D9FFFFFF"
        }
    }
}
