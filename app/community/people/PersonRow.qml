import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components

// A person in a list: `PersonRow { person: modelData }`. It leads to the homepage; a long press blocks or unblocks.
PressableCard {
    id: row

    required property var person
    readonly property bool isMe: person.uuid === Auth.uuid
    property bool canFollow: !isMe && !person.isBlocked
    // Tab leads to its buttons, too, where it is no part of a list.
    property bool isAlone: false
    // Stands below the name.
    property string detail: person.username !== "" ? "@" + person.username : ""
    readonly property int buttonPolicy: isAlone ? Qt.StrongFocus : Qt.ClickFocus

    function offerBlock() {
        if (!isMe)
            PeopleActions.toggleBlock(person)
    }

    text: person.displayName || "?"
    focusRadius: 12
    Accessible.description: detail
    Keys.onMenuPressed: offerBlock()
    onPressAndHold: offerBlock()
    onClicked: PeopleActions.visit(person)

    TapHandler { acceptedButtons: Qt.RightButton; onTapped: row.offerBlock() }

    contentItem: Item {
        implicitHeight: 64

        RowLayout {
            anchors { fill: parent; leftMargin: 12; rightMargin: 12 + (ending.width ? ending.width + 12 : 0) }
            spacing: 12

            UserAvatar { implicitWidth: 44; user: row.person }
            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: row.person.displayName
                    size: 15
                    font.weight: 700
                    elide: Text.ElideRight
                }
                RowLayout {
                    spacing: 6

                    Label {
                        Layout.fillWidth: true
                        Layout.maximumWidth: Math.ceil(implicitWidth)
                        visible: text !== ""
                        text: row.detail
                        size: 12
                        color: AppColors.textSecondary
                        elide: Text.ElideRight
                    }
                    TitleBadge { maximumWidth: 120; title: row.person.currentTitle }
                }
            }
        }
    }

    Row {
        id: ending
        anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }

        FollowButton { visible: row.canFollow; focusPolicy: row.buttonPolicy; person: row.person }
        OutlinedButton {
            visible: row.person.isBlocked && !row.isMe
            focusPolicy: row.buttonPolicy
            implicitHeight: 36
            horizontalPadding: 16
            text: Texts.translate("unblockUser")
            Accessible.description: row.text
            onClicked: row.offerBlock()
        }
    }
}
