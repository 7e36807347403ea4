import QtQuick
import Tessellane.Components
import Tessellane.Home

// Greets with the program's name above the search of a narrow window, on which the cat stands.
Item {
    id: banner

    readonly property bool isLarge: width >= 600

    implicitHeight: 61

    MenuButton { id: menu; y: 16 }
    MascotImage {
        id: cat
        x: menu.width + 10
        y: 75 - height
        width: 47
        height: 56
    }
    Label {
        id: name
        anchors { left: cat.right; leftMargin: 10; bottom: slogan.top }
        width: Math.min(implicitWidth, banner.width - x - dashes.width - 2)
        text: Texts.translate("appTitle")
        size: banner.isLarge ? 24 : 20
        leading: 1.25
        font { weight: 900; letterSpacing: 0.4 }
        elide: Text.ElideRight
        shrinks: true
        Accessible.role: Accessible.Heading
    }
    AccentDashes {
        id: dashes
        anchors { left: name.right; leftMargin: 2; top: name.top; topMargin: -6 }
    }
    Label {
        id: slogan
        anchors { left: name.left; bottom: parent.bottom; bottomMargin: 5 }
        width: Math.min(implicitWidth, banner.width - x - star.width - 4)
        text: Texts.translate("homeHeroCaption")
        size: banner.isLarge ? 13 : 12
        leading: 1.25
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
    RotatedDecoration {
        id: star
        anchors { left: slogan.right; leftMargin: 4; verticalCenter: slogan.verticalCenter }
        sticker: "task_deco_star"
        size: 14
    }
}
