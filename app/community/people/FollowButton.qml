import QtQuick
import Tessellane.Community
import Tessellane.Components

// Follows a person, or no longer: `FollowButton { person: artwork.author }`.
LabelledButton {
    id: button

    required property var person
    property bool asksToUnfollow: false
    readonly property bool isFollowed: person.isFollowed ?? false

    text: Texts.translate(isFollowed ? "artworkFollowed" : "artworkFollow")
    textWeight: 700
    implicitHeight: 36
    horizontalPadding: 16
    fillColor: isFollowed ? "transparent" : color
    frameColor: isFollowed ? Qt.alpha(color, visualFocus ? 1 : 0.4) : "transparent"
    inkColor: isFollowed ? color : AppColors.textOnAccent
    Accessible.checkable: true
    Accessible.checked: isFollowed
    Accessible.description: person.displayName ?? ""
    onClicked: PeopleActions.toggleFollow(person, asksToUnfollow)
}
