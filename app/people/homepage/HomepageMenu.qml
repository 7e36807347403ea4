import QtQuick
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components

// What can be done with somebody's homepage.
ActionMenu {
    // A UserHomepage, and its number.
    required property var homepage
    required property var publicId
    // Where the pictures of the works lie.
    required property var covers
    readonly property var user: homepage.user
    readonly property string link: WebPages.linkInto("/users/" + publicId)

    entries: [
        {icon: "share", label: Texts.translate("shareHomepage"), value: share},
        {icon: "content_copy", label: Texts.translate("copyHomepageLink"), value: copyLink},
        {icon: "portrait", label: Texts.translate("homepageSharePoster"), value: makePoster},
        {icon: user.isBlocked ? "check_circle" : "block", destructive: true, hidden: user.uuid === Auth.uuid,
         label: Texts.translate(user.isBlocked ? "unblockUser" : "blockUser"),
         value: () => PeopleActions.toggleBlock(user)}
    ].filter(entry => !entry.hidden)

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
    onAboutToHide: answer?.()
}
