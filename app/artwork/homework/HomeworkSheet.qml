import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Api
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// One homework with all its photos. Answers "edit" when the user wants to change it.
BottomSheet {
    id: sheet

    property alias homework: shown.record
    // That of the list, if it stands in one: it also knows whoever signs in from here.
    property HomeworkRow row
    required property var artwork
    readonly property string name: homework.user?.displayName || Texts.translate("commonBeadFriend")
    readonly property bool isOwner: homework.userUuid === Auth.uuid
    readonly property bool isAuthor: artwork.userUuid === Auth.uuid
    readonly property bool mayDelete: isOwner || isAuthor
    readonly property var entries: [
        {value: "poster", icon: "share", label: Texts.translate("homeworkSharePoster"), hidden: !homework.cover},
        {value: "compare", icon: "compare", label: Texts.translate("homeworkCompareAction"),
         hidden: !homework.cover || !artwork.previewUrl},
        {value: "feature", icon: homework.isFeatured ? "star" : "star_border", hidden: !isAuthor,
         label: Texts.translate(homework.isFeatured ? "homeworkUnfeature" : "homeworkSetFeatured")},
        {value: "edit", icon: "edit", label: Texts.translate("homeworkEdit"), hidden: !isOwner},
        {value: "remove", icon: "delete_outline", label: Texts.translate("homeworkDelete"), destructive: true,
         hidden: !mayDelete}
    ].filter(entry => !entry.hidden)
    readonly property var actions: ({
        poster: () => shown.makePoster(artwork),
        compare: () => Layers.open("Tessellane.Artwork/HomeworkComparisonDialog", {artwork, homework}),
        feature: () => shown.toggleFeatured(),
        edit: () => sheet.closeWith("edit"),
        remove: () => shown.remove()
    })

    maximumShare: 0.9
    lowestShare: 0.5
    highestShare: 0.96

    ShownHomework {
        id: shown
        onIsGoneChanged: if (isGone) sheet.close()
        Binding on record {
            when: Boolean(sheet.row)
            value: sheet.row?.modelData
            restoreMode: Binding.RestoreNone
        }
    }

    header: RowLayout {
        spacing: 12

        BareButton {
            Layout.alignment: Qt.AlignTop
            enabled: Boolean(sheet.homework.user)
            focusRadius: 20
            text: Texts.translate("commentActionViewProfile")
            onClicked: PeopleActions.visit(sheet.homework.user)

            contentItem: UserAvatar {
                implicitWidth: 40
                user: sheet.homework.user ?? {username: sheet.name}

                AuthorStar { visible: sheet.homework.isAuthorWork }
            }
        }
        Column {
            Layout.fillWidth: true
            spacing: 4

            Label {
                width: parent.width
                text: sheet.name
                size: 15
                font.weight: 800
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Flow {
                width: parent.width
                spacing: 6

                TitleBadge { title: sheet.homework.user?.currentTitle }
                Label {
                    height: 20
                    visible: text !== ""
                    text: shown.age
                    size: 12
                    color: AppColors.textSecondary
                }
                Badge {
                    visible: sheet.homework.isAuthorWork
                    text: Texts.translate("homeworkAuthorDebut")
                    tone: AppColors.warning
                }
                Badge {
                    visible: sheet.homework.isFeatured
                    text: Texts.translate("homeworkAuthorFeatured")
                    tone: Theme.shade("#B04F63", "#FFA3B5")
                }
            }
        }
        IconButton {
            Layout.alignment: Qt.AlignTop
            visible: sheet.entries.length > 0
            icon.name: "more_horiz"
            text: Texts.translate("homeworkMore")
            onClicked: Layers.open("Tessellane.Components/PopupMenu", {parent: this, entries: sheet.entries},
                                   answer => sheet.actions[answer]?.())
        }
    }

    Column {
        width: parent.width
        spacing: 14

        SelectableLabel {
            width: parent.width
            visible: text !== ""
            text: sheet.homework.content.trim()
            wrapMode: Text.Wrap
        }
        HomeworkPhotos {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 300)
            photos: sheet.homework.photos
        }
        HomeworkFacts { width: parent.width; piece: sheet.homework }
        HomeworkLike { shown: shown; invitation: text }
        Divider { width: parent.width }
        CommentSection { width: parent.width; artwork: sheet.artwork; grows: true }
    }
}
