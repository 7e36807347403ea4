import QtQuick
import Tessellane.Components
import Tessellane.Forum

// Votes for a suggestion, and tells how many do.
Pressable {
    id: button

    required property var suggestion
    required property SuggestionVoting voting
    // Stands beside a card instead of in a row.
    property bool isUpright: false
    readonly property bool isOn: suggestion.voted
    readonly property color inkColor: isOn ? AppColors.accent : AppColors.textSecondary

    text: Texts.translate(isOn ? "suggestionVoted" : "suggestionVote")
    focusRadius: 12
    Accessible.checkable: true
    Accessible.checked: isOn
    Accessible.description: suggestion.voteCount
    onClicked: voting.vote(suggestion)

    contentItem: Surface {
        implicitWidth: button.isUpright ? 54 : row.width + 24
        implicitHeight: button.isUpright ? column.height + 14 : 38
        radius: 12
        color: button.isOn ? AppColors.accentSoft : AppColors.panelBackground
        borderWidth: 1
        borderColor: button.isOn ? Qt.alpha(AppColors.accent, 0.5) : AppColors.border
        Behavior on color { ColorAnimation { duration: Motion.calm } }

        Column {
            id: column
            anchors.centerIn: parent
            visible: button.isUpright

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                name: button.isOn ? "arrow_upward" : "expand_less"
                size: 20
                color: button.inkColor
            }
            Label {
                anchors.horizontalCenter: parent.horizontalCenter
                text: Texts.shortCount(button.suggestion.voteCount)
                size: 13
                font.weight: 800
                color: button.inkColor
            }
            Label {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, 48)
                text: Texts.translate("suggestionVoteShort", {count: button.suggestion.voteCount})
                size: 10
                color: button.inkColor
                shrinks: true
            }
        }
        Row {
            id: row
            anchors.centerIn: parent
            visible: !button.isUpright
            spacing: 6

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                name: button.isOn ? "check_circle" : "thumb_up"
                outlined: !button.isOn
                size: 18
                color: button.inkColor
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: button.text
                size: 13
                font.weight: 700
                color: button.inkColor
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: Texts.shortCount(button.suggestion.voteCount)
                size: 13
                font.weight: 700
                color: button.inkColor
            }
        }
    }
}
