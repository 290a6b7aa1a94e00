using Talmoria.Speed;

BatchSpeed.Measure();
