import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// Makes a poster of somebody's homepage.
PosterDialog {
    id: dialog

    // A UserSummary.
    required property var person
    // How many {works, fans, likes}; likes and favourites are one number.
    required property var figures
    // Where the pictures of the works lie. Some may be missing.
    property var covers: []

    readonly property var addresses: covers.filter(address => Boolean(address)).slice(0, 3)
    readonly property var pictures: [first, second, third]

    title: Texts.translate("homepagePosterDialogTitle")
    fileName: "pixel_user_poster"
    awaited: [portrait, ...pictures]
    poster: HomepagePoster {
        person: dialog.person
        figures: dialog.figures
        avatar: portrait
        pictures: dialog.pictures.filter(picture => picture.state === RemotePicture.Ready)
                                 .map(picture => picture.image)
    }

    component Cover: RemotePicture {
        required property int place

        address: dialog.addresses[place] ?? ""
        size: "500x500"
    }
    RemotePicture { id: portrait; address: dialog.person.avatar ?? ""; size: "150x150" }
    Cover { id: first; place: 0 }
    Cover { id: second; place: 1 }
    Cover { id: third; place: 2 }
}
