import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components
import Tessellane.Console

// Holds a page of the console, which only administrators get. For another one it is made anew, so no page has to think
// of that itself.
FocusScope {
    id: frame

    // The view in this room.
    required property string page
    property var values: ({})
    readonly property string title: body.item?.title ?? Texts.translate("adminHomeTitle")

    function fill() {
        body.source = ""
        if (access.owner)
            body.setSource(page + ".qml", values)
    }

    focus: true
    Component.onCompleted: fill()
    // Most pages have a function that loads them anew.
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Refresh) && Boolean(body.item?.refresh)
        if (event.accepted)
            body.item.refresh()
    }

    ConsoleAccess { id: access; onOwnerChanged: frame.fill() }

    Loader {
        id: body
        anchors.fill: parent
        focus: access.open
        visible: access.open
    }
    Loader {
        anchors.fill: parent
        focus: !access.open
        active: !access.open
        sourceComponent: Page {
            title: frame.title

            EmptyStateView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                icon: "shield"
                title: Texts.translate("adminOnly")
                actionText: Auth.isRegisteredUser ? "" : Texts.translate("authLogin")
                onAction: LoginPrompt.ask(title)
            }
        }
    }
}
