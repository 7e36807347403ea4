import QtQuick
import Tessellane.Components
import Tessellane.Account

// The frame of the pages that lead to an account: a card with the form, and in a wide window the program's face beside.
Page {
    id: page

    required property Form form
    default property alias fields: column.data
    property alias heading: headingLabel.text
    property alias subheading: subheadingLabel.text
    property alias consent: termsConsent
    // Comes into view when it appears.
    property FormFailure message
    readonly property bool complains: message?.visible || Object.keys(form.faults).length > 0
    readonly property bool isWide: width >= 1000

    // The pages lead to each other: back when one has opened the other, not round in circles.
    property bool liesOnOther: false
    function openOther(view: string) {
        if (liesOnOther)
            Router.back()
        else
            Router.pushView(view, {liesOnOther: true}, signedIn => { if (signedIn) Router.back(true) })
    }
    // On a route of its own, the page has already given way to where its user wanted to go.
    function leave() {
        if (enabled)
            Router.back(true)
    }

    Ground.isPaper: true
    ground: [
        PaperBackdrop { anchors.fill: parent; opacity: Theme.decoration; grid: true },
        DecoratedBackdrop { anchors.fill: parent },
        NightBackdrop { anchors.fill: parent }
    ]

    // The next fault may come before the window is drawn again.
    onComplainsChanged: if (!complains) column.forceLayout()
    Component.onCompleted: consent.ask(page)

    TermsConsent {
        id: termsConsent
        onRefused: Router.back()
    }
    ScrollingColumn {
        id: view
        anchors.fill: parent
        margin: page.isWide ? 48 : 12
        onContentHeightChanged: if (page.message?.visible) show(page.message, false)

        Item {
            width: parent.width
            height: Math.max(view.height, card.y + card.height + 24)

            BrandPanel {
                id: brand
                visible: page.isWide
                x: (parent.width - width - 64 - card.width) / 2
                y: view.contentY + (view.height - height) / 2 // stays where it is when a long form scrolls
            }
            Card {
                id: card

                readonly property real padding: page.width < 480 ? 18 : 24
                // What is wrong makes it longer, but must not move the fields.
                property real calmHeight
                onHeightChanged: if (!page.complains) calmHeight = height

                x: page.isWide ? brand.x + brand.width + 64 : (parent.width - width) / 2
                y: page.isWide ? Math.max(24, (view.height - calmHeight) / 2) : 24
                width: page.isWide ? 440 : Math.min(520, parent.width)
                height: top.height + 20 + column.height + 2 * padding + 2
                radius: 24

                Row {
                    anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.top }
                    spacing: 2

                    Repeater {
                        model: [AppColors.accent, AppColors.pink, AppColors.warning, AppColors.success]
                        Bead {
                            required property color modelData
                            size: 14
                            color: modelData
                            hole: card.color
                        }
                    }
                }
                Column {
                    id: top
                    x: card.padding
                    y: card.padding + 2
                    width: parent.width - 2 * x
                    spacing: 6

                    Label {
                        id: headingLabel
                        width: parent.width
                        size: page.width < 480 ? 24 : 26
                        font { weight: 900; letterSpacing: -0.5 }
                        wrapMode: Text.Wrap
                        Accessible.role: Accessible.Heading
                        Accessible.name: text
                    }
                    HighlightBar { width: headingLabel.contentWidth }
                    Label {
                        id: subheadingLabel
                        width: parent.width
                        topPadding: 2
                        size: 13
                        leading: 1.55
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                    }
                }
                Column {
                    id: column
                    anchors { left: top.left; right: top.right; top: top.bottom; topMargin: 20 }
                    spacing: 14
                }
            }
        }
    }
}
