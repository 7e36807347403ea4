import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Coloring
import Tessellane.Components

// Those who coloured the same work in the shortest time: the first three, the player himself, and all if he wants.
Card {
    id: card

    required property var artworkId
    property bool isOpen: false
    readonly property var all: leaders.list.value ?? []
    readonly property var shown: isOpen ? all : all.filter((leader, place) => place < 3 || leader.userUuid === Auth.uuid)

    implicitHeight: column.height + 24
    visible: all.length > 0 || leaders.list.loading

    ChallengeLeaders { id: leaders; artworkId: card.artworkId; page: "CompletionScreen" }

    Column {
        id: column
        x: 12
        y: 12
        width: parent.width - 24
        spacing: 2

        RowLayout {
            width: parent.width
            height: 32
            spacing: 8

            Icon { name: "emoji_events"; size: 22; color: "#F59E0B" }
            Label {
                Layout.fillWidth: true
                text: Texts.translate("coloringCompletionLeaderboard")
                size: 15
                font.weight: 800
                Accessible.role: Accessible.Heading
                elide: Text.ElideRight
            }
        }
        Item {
            width: parent.width
            height: 60
            visible: card.all.length === 0
            ProgressRing { anchors.centerIn: parent; size: 20 }
        }
        Repeater {
            model: card.shown

            Column {
                id: entry

                required property int index
                required property var modelData

                width: column.width

                Divider { width: parent.width; visible: !card.isOpen && entry.index === 3 }
                ChallengeLeaderRow {
                    width: parent.width
                    leader: entry.modelData
                    onClicked: leaders.visit(leader)
                }
            }
        }
        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: card.all.length > 3
            icon.name: card.isOpen ? "expand_less" : "expand_more"
            text: Texts.translate(card.isOpen ? "coloringCompletionLeaderboardCollapse"
                                              : "coloringCompletionLeaderboardExpand")
            onClicked: card.isOpen = !card.isOpen
        }
    }
}
