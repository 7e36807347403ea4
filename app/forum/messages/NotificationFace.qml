import QtQuick
import Tessellane.Account
import Tessellane.Community
import Tessellane.Components
import Tessellane.Forum

// Who a notification is about, and of which kind it is. It leads to the homepage of that person.
Item {
    id: face

    required property var notification
    readonly property var sender: notification.sender
    readonly property string actor: (sender?.displayName ?? "").trim()
        || Texts.translate(NotificationLooks.namelessKey(notification))
    readonly property bool isPerson: Boolean(sender?.displayName)
    readonly property color tone: NotificationLooks.tone(notification.type)
    readonly property string symbol: NotificationLooks.symbol(notification.type)
    readonly property bool canVisit: Boolean(sender?.publicId || sender?.uuid)

    function visit() { PeopleActions.visit(sender) }

    implicitWidth: 44
    implicitHeight: 44

    Loader {
        anchors.fill: parent
        sourceComponent: face.isPerson ? person : kind

        Component { id: person; UserAvatar { user: face.sender; borderWidth: 1 } }
        Component {
            id: kind
            Surface {
                radius: 22
                color: Qt.alpha(face.tone, 0.14)
                Icon { anchors.centerIn: parent; name: face.symbol; size: 22; color: Qt.alpha(face.tone, 0.7) }
            }
        }
    }
    Rectangle {
        x: 27
        y: 27
        width: 20
        height: 20
        visible: face.isPerson
        radius: 10
        color: face.tone
        border { width: 2; color: AppColors.cardBackground }

        Icon { anchors.centerIn: parent; name: face.symbol; size: 11; color: "white" }
    }
    BareButton {
        anchors.fill: parent
        visible: face.canVisit
        focusRadius: 22
        text: Texts.translate("commentActionViewProfile")
        Accessible.description: face.actor
        onClicked: face.visit()
        contentItem: Item {}
    }
}
