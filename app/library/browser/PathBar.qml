import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Library

// Where the user is in the folders, and in which order the works lie there.
RowLayout {
    id: bar

    required property LibraryBrowser library
    readonly property bool isSearch: library.search.trim() !== ""
    readonly property string place: library.path[library.path.length - 1]?.name ?? home.text

    signal searchEnded()

    spacing: 4
    onPlaceChanged: home.Speech.say(place)

    component Crumb: PlainButton {
        id: crumb

        required property string folder
        property bool isLast: folder === bar.library.folder
        // Shows only its symbol.
        property bool isShort: false
        property real longest: Infinity

        implicitHeight: 32
        horizontalPadding: 8
        radius: 8
        enabled: !isLast
        contentItem: Row {
            spacing: 5

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: crumb.icon.name
                size: 16
                color: AppColors.textSecondary
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                visible: !crumb.isShort
                width: Math.min(implicitWidth, crumb.longest)
                elide: Text.ElideRight
                text: crumb.text
                size: 13
                font.weight: crumb.isLast ? 800 : 500
                color: crumb.isLast ? AppColors.textPrimary : AppColors.textSecondary
            }
        }
        onClicked: bar.library.openFolder(folder)
    }

    Icon {
        Layout.leftMargin: 8
        visible: bar.isSearch
        name: "search"
        size: 16
        color: AppColors.textSecondary
    }
    Label {
        Layout.fillWidth: true
        Layout.preferredWidth: 60
        visible: bar.isSearch
        text: Texts.translate("librarySearchResults")
        size: 13
        font.weight: 700
        elide: Text.ElideRight
    }
    IconButton {
        visible: bar.isSearch
        implicitWidth: 32
        implicitHeight: 32
        iconSize: 18
        icon.name: "close"
        text: Texts.translate("librarySearchClose")
        onClicked: {
            if (activeFocus)
                sorting.forceActiveFocus() // this button goes
            bar.searchEnded()
        }
    }
    Crumb { // the way out, however long the way in was
        id: home
        visible: !bar.isSearch
        folder: ""
        isLast: false
        isShort: bar.width < 560
        icon.name: "home"
        text: Texts.translate("libraryRootFolder")
    }
    Flickable {
        id: trail
        Layout.fillWidth: true
        implicitHeight: 40
        visible: !bar.isSearch
        contentWidth: crumbs.width
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        onContentWidthChanged: showEnd()
        onWidthChanged: showEnd()

        // The open folder matters most. Those before it are there as far as their whole names are.
        function showEnd() {
            const hidden = Math.max(0, contentWidth - width)
            let start = hidden
            for (let index = steps.count - 1; index >= 0 && steps.itemAt(index)?.x >= hidden; --index)
                start = steps.itemAt(index).x
            rightMargin = start - hidden
            contentX = start
        }

        Row {
            id: crumbs
            height: trail.height

            Repeater {
                id: steps
                model: bar.library.folder ? bar.library.path : [{id: "", name: Texts.translate("libraryAllWorks")}]

                Row {
                    id: step

                    required property var modelData

                    anchors.verticalCenter: parent.verticalCenter

                    Icon {
                        anchors.verticalCenter: parent.verticalCenter
                        name: "chevron_right"
                        size: 16
                        color: AppColors.textSecondary
                    }
                    Crumb {
                        folder: step.modelData.id
                        icon.name: isLast ? "" : "folder"
                        text: step.modelData.name
                        longest: Math.max(40, trail.width - 32)
                    }
                }
            }
        }
    }
    Loader {
        active: bar.library.hasOtherBeads && !bar.isSearch
        visible: active
        sourceComponent: bar.width >= 560 ? wideButton : narrowButton

        Component {
            id: wideButton
            LabelledButton {
                implicitHeight: 32
                horizontalPadding: 14
                color: AppColors.success
                fillColor: AppColors.tint(color)
                icon.name: "auto_fix_high"
                text: Texts.translate("assetsBatchAdapt")
                textSize: 13
                onClicked: Router.pushView("Tessellane.Library/BatchAdaptPage")
            }
        }
        Component {
            id: narrowButton
            IconButton {
                implicitWidth: 32
                implicitHeight: 32
                color: AppColors.success
                fillColor: AppColors.tint(color)
                iconSize: 18
                icon.name: "auto_fix_high"
                text: Texts.translate("assetsBatchAdapt")
                onClicked: Router.pushView("Tessellane.Library/BatchAdaptPage")
            }
        }
    }
    SortButton { id: sorting; library: bar.library }
}
