import QtQuick
import Tessellane.Components

// Shows the pages of one navigator. Covered pages keep their state but are not drawn.
FocusScope {
    id: view

    required property PageStack stack
    // Whether the page that lies at the bottom from the start moves in as well.
    property bool firstPageMoves: true
    // True when a page stands still and hides all that is below this view.
    readonly property bool covering: stack.topId !== 0 && moving === 0
    property int moving: 0

    Repeater {
        id: pages
        model: view.stack

        FocusScope {
            id: page

            required property int index
            required property int pageId
            required property url source
            required property var properties
            required property bool leaving
            readonly property bool isTop: pageId === view.stack.topId
            readonly property string title: body.item?.title ?? ""
            // From 0, not yet there, to 1, in place.
            property real arrival: 0

            function move(target: real) {
                if (Motion.reduced) {
                    arrival = target
                    settle()
                } else {
                    arriving.to = target
                    arriving.restart()
                }
            }
            function settle() {
                if (leaving)
                    view.stack.discard(pageId)
            }

            width: view.width
            height: view.height
            visible: isTop || view.moving > 0
            enabled: isTop
            focus: isTop
            // A page where no control has the keyboard yet is heard by its name.
            Accessible.role: Accessible.Pane
            Accessible.name: title
            opacity: arrival
            transform: Translate { y: page.height * 0.04 * (1 - page.arrival) }

            // The page itself has the keyboard at first, and its controls follow.
            Keys.onTabPressed: nextItemInFocusChain(true).forceActiveFocus(Qt.TabFocusReason)
            Keys.onBacktabPressed: nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)

            // A page that others replace stays as it is until they have arrived.
            onLeavingChanged: move(index === pages.count - 1 ? 0 : 1)

            Binding {
                target: page.Window.window
                property: "title"
                value: [page.title, Texts.translate("appTitle")].filter(name => name).join(" – ")
                when: page.enabled // which only one is at a time
                restoreMode: Binding.RestoreNone
            }
            NumberAnimation {
                id: arriving
                target: page
                property: "arrival"
                duration: 250
                easing: Motion.easeOutCubic
                onRunningChanged: view.moving += running ? 1 : -1
                onFinished: page.settle()
            }

            Loader {
                id: body
                anchors.fill: parent
                focus: status === Loader.Ready // so that the name is there first
                Component.onCompleted: {
                    setSource(page.source, page.properties)
                    if (page.index === 0 && !view.firstPageMoves)
                        page.arrival = 1
                    else
                        page.move(1)
                }
            }
        }
    }
}
