import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.People

// What whoever is signed in shows of himself, and what he has done here. Others find the way to an account.
FocusScope {
    id: page

    // The button at the start of the bar. It has the inkColor.
    property Component leading: back
    readonly property string title: Texts.translate("profileTitle")
    readonly property color inkColor: body.item?.inkColor ?? AppColors.textPrimary

    focus: true

    Component {
        id: back
        IconButton {
            icon.name: "arrow_back"
            color: page.inkColor
            text: Texts.translate("commonBack")
            onClicked: Router.back()
        }
    }
    Loader {
        id: body
        anchors.fill: parent
        focus: true
        sourceComponent: Auth.isRegisteredUser ? own : guest
    }
    Component {
        id: own
        ProfileBody { focus: true; leading: page.leading }
    }
    Component {
        id: guest
        ProfileGuestView { focus: true; leading: page.leading }
    }
}
