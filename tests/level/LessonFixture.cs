using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>A level in which a lesson is awaited.</summary>
public abstract class LessonFixture : LevelFixture
{
    protected void WaitForLesson(double limit) => Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, limit), "no lesson begins");
}
