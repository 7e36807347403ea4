import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components

// What can be done with somebody's homepage.
BottomSheet {
    id: sheet

    // A UserHomepage, and its number.
    required property var homepage
    required property var publicId
    // Where the pictures of the works lie.
    required property var covers
    readonly property var user: homepage.user
    readonly property string link: WebPages.linkInto("/users/" + publicId)

    readonly property var entries: [
        {icon: "share", label: Texts.translate("shareHomepage"), run: share},
        {icon: "content_copy", label: Texts.translate("copyHomepageLink"), run: copyLink},
        {icon: "portrait", label: Texts.translate("homepageSharePoster"), run: makePoster},
        {icon: user.isBlocked ? "check_circle" : "block", destructive: true, hidden: user.uuid === Auth.uuid,
         label: Texts.translate(user.isBlocked ? "unblockUser" : "blockUser"), run: () => PeopleActions.toggleBlock(user)}
    ]

    function share() {
        Layers.open("Tessellane.Components/CopyTextDialog",
                    {title: Texts.translate("shareHomepage"), text: user.displayName + " - Tessellane Guild\n" + link})
    }
    function copyLink() {
        Clipboard.copy(link)
        Layers.showToast(Texts.translate("homepageLinkCopied"))
    }
    function makePoster() {
        const {workCount, fansCount, likeCount, favoriteCount} = homepage.stats
        Layers.open("Tessellane.People/HomepagePosterDialog",
                    {person: user, covers,
                     figures: {works: workCount, fans: fansCount, likes: likeCount + favoriteCount}})
    }

    title: user.displayName
    maximumShare: 0.78
    maximumWidth: 520

    Repeater {
        model: sheet.entries.filter(entry => !entry.hidden)

        PopupMenuRow {
            required property var modelData

            width: parent?.width ?? 0 // none any more when the sheet goes
            entry: modelData
            onClicked: {
                sheet.close()
                modelData.run()
            }
        }
    }
    footer: OutlinedButton {
        Layout.fillWidth: true
        implicitHeight: 46
        text: Texts.translate("cancel")
        onClicked: sheet.close()
    }
}
