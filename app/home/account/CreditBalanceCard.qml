import QtQuick
import Tessellane.Api
import Tessellane.Components

// How many credits whoever is signed in has.
PressableCard {
    id: card

    // Others may have tipped him meanwhile.
    Component.onCompleted: if (Auth.isRegisteredUser) Credits.balance.refresh()

    focusRadius: 17
    text: Texts.translate("creditTitle")
    Accessible.description: amount.text

    contentItem: Surface {
        implicitHeight: 46
        radius: 14
        color: AppColors.warningSoft
        borderWidth: 1
        borderColor: card.hovered ? AppColors.warning : Qt.alpha(AppColors.warning, 0.4)

        Icon {
            id: coin
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            name: "paid"
            color: AppColors.warning
        }
        Label {
            anchors {
                left: coin.right; leftMargin: 8
                right: amount.left; rightMargin: 8
                verticalCenter: parent.verticalCenter
            }
            text: card.text
            size: 13
            font.weight: 700
            elide: Text.ElideRight
        }
        Label {
            id: amount
            anchors { right: arrow.left; rightMargin: 4; verticalCenter: parent.verticalCenter }
            text: Auth.isRegisteredUser && Auth.state.creditBalance !== undefined
                ? Texts.formatThousands(Auth.state.creditBalance) : "--"
            size: 15
            font.weight: 900
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            name: "chevron_right"
            size: 16
            color: AppColors.textSecondary
        }
    }
}
